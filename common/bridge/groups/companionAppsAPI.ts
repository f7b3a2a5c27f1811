import { request, type } from '../rows';

export const companionAppsAPI = {
  launch: request('companion-apps:launch', type<(argument1: unknown) => unknown>),
  browseForExe: request('companion-apps:browseForExe', type<(argument1: unknown) => unknown>),
};
