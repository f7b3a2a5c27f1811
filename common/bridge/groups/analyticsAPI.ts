import { notice, request, type } from '../rows';

export const analyticsAPI = {
  getConsent: request('analytics:getConsent', type<() => unknown>),
  setConsent: request('analytics:setConsent', type<(argument1: unknown) => unknown>),
  track: notice('analytics:track', type<(argument1: unknown, argument2: unknown) => void>),
};
