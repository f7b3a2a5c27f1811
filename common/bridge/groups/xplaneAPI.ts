import { request, type } from '../rows';

export const xplaneAPI = {
  getPath: request('xplane:getPath', type<() => unknown>),
  setPath: request('xplane:setPath', type<(argument1: unknown) => unknown>),
  changePath: request('xplane:changePath', type<(argument1: unknown) => unknown>),
  validatePath: request('xplane:validatePath', type<(argument1: unknown) => unknown>),
  detectInstallations: request('xplane:detectInstallations', type<() => unknown>),
  browseForPath: request('xplane:browseForPath', type<() => unknown>),
  getInstallations: request('xplane:getInstallations', type<() => unknown>),
  getActiveInstallation: request('xplane:getActiveInstallation', type<() => unknown>),
  addInstallation: request(
    'xplane:addInstallation',
    type<(argument1: unknown, argument2: unknown) => unknown>,
  ),
  removeInstallation: request('xplane:removeInstallation', type<(argument1: unknown) => unknown>),
  renameInstallation: request(
    'xplane:renameInstallation',
    type<(argument1: unknown, argument2: unknown) => unknown>,
  ),
  switchInstallation: request('xplane:switchInstallation', type<(argument1: unknown) => unknown>),
  writeTaxiRoute: request('taxi:writeRoute', type<(argument1: unknown) => unknown>),
};
