import { event, request, type } from '../rows';

export const addonManagerAPI = {
  gateway: {
    installed: request('addon:gateway:installed', type<(argument1: unknown) => unknown>),
    install: request(
      'addon:gateway:install',
      type<(argument1: unknown, argument2: unknown, argument3: unknown) => unknown>,
    ),
    remove: request('addon:gateway:remove', type<(argument1: unknown) => unknown>),
  },
  scenery: {
    analyze: request('addon:scenery:analyze', type<() => unknown>),
    sort: request('addon:scenery:sort', type<(options?: unknown) => unknown>, ([options]) => [
      options ?? {},
    ]),
    setEnabled: request(
      'addon:scenery:setEnabled',
      type<(argument1: unknown, argument2: unknown) => unknown>,
    ),
    saveOrder: request('addon:scenery:saveOrder', type<(argument1: unknown) => unknown>),
    toggle: request('addon:scenery:toggle', type<(argument1: unknown) => unknown>),
    deleteScenery: request('addon:scenery:delete', type<(argument1: unknown) => unknown>),
    move: request('addon:scenery:move', type<(argument1: unknown, argument2: unknown) => unknown>),
    backup: request('addon:scenery:backup', type<() => unknown>),
    listBackups: request('addon:scenery:listBackups', type<() => unknown>),
    restore: request('addon:scenery:restore', type<(argument1: unknown) => unknown>),
  },
  browser: {
    scanAircraft: request('addon:browser:scanAircraft', type<() => unknown>),
    toggleAircraft: request('addon:browser:toggleAircraft', type<(argument1: unknown) => unknown>),
    deleteAircraft: request('addon:browser:deleteAircraft', type<(argument1: unknown) => unknown>),
    lockAircraft: request('addon:browser:lockAircraft', type<(argument1: unknown) => unknown>),
    scanPlugins: request('addon:browser:scanPlugins', type<() => unknown>),
    togglePlugin: request('addon:browser:togglePlugin', type<(argument1: unknown) => unknown>),
    deletePlugin: request('addon:browser:deletePlugin', type<(argument1: unknown) => unknown>),
    lockPlugin: request('addon:browser:lockPlugin', type<(argument1: unknown) => unknown>),
    scanLiveries: request('addon:browser:scanLiveries', type<(argument1: unknown) => unknown>),
    deleteLivery: request(
      'addon:browser:deleteLivery',
      type<(argument1: unknown, argument2: unknown) => unknown>,
    ),
    scanLuaScripts: request('addon:browser:scanLuaScripts', type<() => unknown>),
    toggleLuaScript: request(
      'addon:browser:toggleLuaScript',
      type<(argument1: unknown) => unknown>,
    ),
    deleteLuaScript: request(
      'addon:browser:deleteLuaScript',
      type<(argument1: unknown) => unknown>,
    ),
    checkAircraftUpdates: request(
      'addon:browser:checkAircraftUpdates',
      type<(argument1: unknown) => unknown>,
    ),
    checkPluginUpdates: request(
      'addon:browser:checkPluginUpdates',
      type<(argument1: unknown) => unknown>,
    ),
    getAircraftIcon: request(
      'addon:browser:getAircraftIcon',
      type<(argument1: unknown) => unknown>,
    ),
  },
  installer: {
    browse: request('addon:installer:browse', type<() => unknown>),
    analyze: request(
      'addon:installer:analyze',
      type<(argument1: unknown, argument2: unknown) => unknown>,
    ),
    prepareInstall: request(
      'addon:installer:prepareInstall',
      type<(argument1: unknown) => unknown>,
    ),
    install: request('addon:installer:install', type<(argument1: unknown) => unknown>),
    onProgress: event('addon:installer:progress', type<unknown>),
  },
};
