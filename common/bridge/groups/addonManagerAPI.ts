/*
 * Declares the calls by which the page manages add-ons, in four nested groups that
 * `createBridgeApi` rebuilds as methods under the same keys. A row pairs a channel name with a
 * signature; `type<...>` is uncalled, so the signature exists for the compiler alone and checks no
 * argument at run time. Most work hands its result on: `analyze` finds add-ons, `prepareInstall`
 * turns them into tasks, and `install` answers a result for the tasks while `onProgress` reports
 * in between. The browser's scans likewise feed its update checks. Changes answer an
 * `AddonResult`, so a caller has to look at the outcome before using the value.
 */
import type { AddonBackup } from '../../addons/addonBackup';
import type { AddonResult } from '../../addons/addonResult';
import type { DetectedAddon } from '../../addons/detectedAddon';
import type { GatewayMarker } from '../../addons/gatewayMarker';
import type {
  InstalledAircraft,
  InstalledLivery,
  InstalledLuaScript,
  InstalledPlugin,
} from '../../addons/installedAddons';
import type { InstallProgress, InstallTask, InstallTaskResult } from '../../addons/installTask';
import type { SceneryBackup, SceneryPack, SceneryPriority } from '../../addons/sceneryPack';
import { event, request, type } from '../rows';

/** Changes an add-on, or leaves it and says why. */
type ChangeByName<Value = undefined> = (folderName: string) => AddonResult<Value>;
/** Answers whether the add-on is on, or locked, from now on. */
type SwitchByName = ChangeByName<boolean>;

/**
 * Keys form the page's path and strings form the channel, and the two may differ:
 * `scenery.deleteScenery` calls 'addon:scenery:delete'. Renaming a key changes the page's API,
 * while renaming a channel also needs the same change where it is answered. The `pack` of `sort`
 * puts an empty object in place of missing overrides, so `sort()` invokes the channel with `{}`
 * and not with nothing. Only the `gateway` rows set `remote: true`, so a row added elsewhere
 * should not copy that option unthinkingly. As `install` can succeed with failed tasks, callers
 * must read the task results too.
 */
export const addonManagerAPI = {
  gateway: {
    installed: request('addon:gateway:installed', type<(icao: string) => GatewayMarker | null>, {
      remote: true,
    }),
    install: request(
      'addon:gateway:install',
      type<
        (icao: string, sceneryId: number, force: boolean) => AddonResult<{ folderName: string }>
      >,
      { remote: true },
    ),
    remove: request('addon:gateway:remove', type<(icao: string) => AddonResult>, { remote: true }),
  },
  scenery: {
    analyze: request('addon:scenery:analyze', type<() => AddonResult<SceneryPack[]>>),
    /** The overrides are the pilot's own priorities, by folder name. */
    sort: request(
      'addon:scenery:sort',
      type<(overrides?: Record<string, SceneryPriority>) => AddonResult<{ backupPath: string }>>,
      { pack: ([overrides]) => [overrides ?? {}] },
    ),
    setEnabled: request(
      'addon:scenery:setEnabled',
      type<(folderNames: string[], isEnabled: boolean) => AddonResult<SceneryPack[]>>,
    ),
    /** Packs that are not named keep their places. */
    saveOrder: request(
      'addon:scenery:saveOrder',
      type<(folderNames: string[]) => AddonResult<{ backupPath: string }>>,
    ),
    toggle: request('addon:scenery:toggle', type<ChangeByName<SceneryPack>>),
    deleteScenery: request('addon:scenery:delete', type<ChangeByName<{ wasSymlink: boolean }>>),
    move: request(
      'addon:scenery:move',
      type<(folderName: string, direction: 'up' | 'down') => AddonResult<SceneryPack[]>>,
    ),
    /** Answers the path of the backup. */
    backup: request('addon:scenery:backup', type<() => AddonResult<string>>),
    listBackups: request('addon:scenery:listBackups', type<() => SceneryBackup[]>),
    restore: request('addon:scenery:restore', type<(backupPath: string) => AddonResult>),
  },
  browser: {
    scanAircraft: request(
      'addon:browser:scanAircraft',
      type<() => AddonResult<InstalledAircraft[]>>,
    ),
    toggleAircraft: request('addon:browser:toggleAircraft', type<SwitchByName>),
    deleteAircraft: request('addon:browser:deleteAircraft', type<ChangeByName>),
    lockAircraft: request('addon:browser:lockAircraft', type<SwitchByName>),
    scanPlugins: request('addon:browser:scanPlugins', type<() => AddonResult<InstalledPlugin[]>>),
    togglePlugin: request('addon:browser:togglePlugin', type<SwitchByName>),
    deletePlugin: request('addon:browser:deletePlugin', type<ChangeByName>),
    lockPlugin: request('addon:browser:lockPlugin', type<SwitchByName>),
    scanLiveries: request(
      'addon:browser:scanLiveries',
      type<(aircraftFolder: string) => AddonResult<InstalledLivery[]>>,
    ),
    deleteLivery: request(
      'addon:browser:deleteLivery',
      type<(aircraftFolder: string, liveryFolder: string) => AddonResult>,
    ),
    scanLuaScripts: request(
      'addon:browser:scanLuaScripts',
      type<() => AddonResult<InstalledLuaScript[]>>,
    ),
    toggleLuaScript: request(
      'addon:browser:toggleLuaScript',
      type<(fileName: string) => AddonResult<boolean>>,
    ),
    deleteLuaScript: request(
      'addon:browser:deleteLuaScript',
      type<(fileName: string) => AddonResult>,
    ),
    /** Answers the same aircraft, with the newer version of each that has one. */
    checkAircraftUpdates: request(
      'addon:browser:checkAircraftUpdates',
      type<(aircraft: InstalledAircraft[]) => AddonResult<InstalledAircraft[]>>,
    ),
    /** Answers the same plugins, with the newer version of each that has one. */
    checkPluginUpdates: request(
      'addon:browser:checkPluginUpdates',
      type<(plugins: InstalledPlugin[]) => AddonResult<InstalledPlugin[]>>,
    ),
    /** A data address. */
    getAircraftIcon: request(
      'addon:browser:getAircraftIcon',
      type<(iconPath: string) => string | null>,
    ),
  },
  installer: {
    /** Lets the pilot choose archives. */
    browse: request('addon:installer:browse', type<() => AddonResult<string[]>>),
    analyze: request(
      'addon:installer:analyze',
      /** The others are add-ons that came with the files, which can hold parts of them. */
      type<
        (
          filePaths: string[],
          passwords?: Record<string, string>,
          others?: DetectedAddon[],
        ) => AddonResult<DetectedAddon[]>
      >,
    ),
    prepareInstall: request(
      'addon:installer:prepareInstall',
      type<(items: DetectedAddon[]) => AddonResult<InstallTask[]>>,
    ),
    /** Succeeds even when tasks fail. */
    install: request(
      'addon:installer:install',
      type<(tasks: InstallTask[]) => AddonResult<InstallTaskResult[]>>,
    ),
    onProgress: event('addon:installer:progress', type<InstallProgress>),
    /** What installations have replaced, the newest first. */
    listBackups: request('addon:installer:listBackups', type<() => AddonBackup[]>),
    deleteBackup: request('addon:installer:deleteBackup', type<(path: string) => AddonResult>),
  },
};
