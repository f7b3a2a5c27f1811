import { request, type } from '../rows';

export const xpLogAPI = {
  read: request('xp-log:read', type<() => unknown>),
  openExternal: request('xp-log:openExternal', type<() => unknown>),
};
