/*
 * Declares the page's calls for the program itself: windows, updates, loading, settings, files,
 * menus and the log. Requests answer a promise, notices are sent without an answer, and events
 * take a listener and give back the function that removes it. Much state comes in pairs, where a
 * `get` request tells the present value and an `on` event brings later ones, as with the update
 * status or the flight strip's guidance. A page that starts late needs both, since an event tells
 * nothing about the time before its subscription.
 */
import type { AppAction } from '../../app/appAction';
import type { AppMenuItem, MenuCommand } from '../../app/appMenu';
import type { CliFlags } from '../../app/cliFlags';
import type { DesktopSettings } from '../../app/desktopSettings';
import type {
  FlightStripContentSize,
  FlightStripDragPhase,
  FlightStripGrip,
  FlightStripGuidance,
  FlightStripWindowOptions,
} from '../../app/flightStrip';
import type { LoadingProgress, LoadingStatus, StartLoadingResult } from '../../app/loading';
import type { NativeLabels } from '../../app/nativeLabels';
import type { StartupFailure } from '../../app/startupFailure';
import type { ThirdPartyNotices } from '../../app/thirdPartyNotices';
import type { UpdateStatus } from '../../app/updates';
import type { Theme } from '../../settings/appearance';
import type { SettingsTabId } from '../../settings/settingsTabs';
import type { XPlaneVersion } from '../../xplane/installation';
import { event, notice, request, type } from '../rows';

/** The back-end process's memory, in bytes. */
interface ProcessMemory {
  /**
   * Resident set size: what the whole process holds in RAM, native memory included, so it is not a
   * measure of the JavaScript heap alone.
   */
  rss: number;
  /**
   * The part of the JavaScript heap that is in use; it is counted within `heapTotal` and must not
   * be added to it.
   */
  heapUsed: number;
  /**
   * The heap set aside so far, used or not: with 80 MB here and 60 MB in `heapUsed`, 20 MB is
   * still free.
   */
  heapTotal: number;
}

/**
 * A snapshot that `getWindowState` answers. Later changes come one field at a time as bare
 * booleans, through `onWindowFocus` and `onFullScreen`, so a page has to merge them into the
 * snapshot itself. Subscribing before asking keeps a change in between from being missed.
 */
interface WindowState {
  focused: boolean;
  fullScreen: boolean;
}

/** Nothing is cleared while the X-Plane folder can't be read again. */
export type ClearCacheResult = { success: true } | { success: false; errors: string[] };

/**
 * The signature of the three `log` methods, from which `messageAndValues` also takes its
 * parameters, so both change together. That function folds the loose values into one array:
 * `log.warn('Slow', 3, 'ms')` sends 'Slow' and `[3, 'ms']`, and a call without values sends an
 * empty array. The channel therefore carries exactly two arguments. An `Error` among the values
 * becomes its stack, or its text if it has no stack; one nested inside an object or array is left
 * as it is.
 */
type LogCall = (message: string, ...values: unknown[]) => void;

/** An error has no fields that would travel. */
const messageAndValues = ([message, ...values]: Parameters<LogCall>): [string, unknown[]] => [
  message,
  values.map((value) => (value instanceof Error ? (value.stack ?? String(value)) : value)),
];

/**
 * `createBridgeApi` spreads the page's own platform members over this group, so a row named
 * `platform`, `isRemoteClient`, `setZoomFactor`, `getZoomFactor` or `getFilePathForDrop` would be
 * replaced by them. Reading and changing the same thing can differ in `remote`:
 * `getFlightStripGuidance` sets it and `setFlightStripGuidance` does not. Not all channels start
 * with 'app:', as 'airport:resync-custom' and 'loading-progress' show, so a channel can't be
 * worked out from its key. `openPath` resolves even when opening fails; an empty string means
 * success, so a truthy answer is the error.
 */
export const appAPI = {
  isSetupComplete: request('app:isSetupComplete', type<() => boolean>, { remote: true }),
  getVersion: request('app:getVersion', type<() => string>, { remote: true }),
  getThirdPartyNotices: request('app:getThirdPartyNotices', type<() => ThirdPartyNotices>, {
    remote: true,
  }),
  getUpdateStatus: request('app:getUpdateStatus', type<() => UpdateStatus>, { remote: true }),
  checkForUpdates: request('app:checkForUpdates', type<() => UpdateStatus>, { remote: true }),
  installUpdate: request('app:installUpdate', type<() => boolean>),
  setBetaUpdates: notice('app:setBetaUpdates', type<(enabled: boolean) => void>),
  openFlightStripWindow: request('app:openFlightStripWindow', type<() => void>),
  showFlightStripWindow: request('app:showFlightStripWindow', type<() => void>),
  isFlightStripWindowOpen: request('app:isFlightStripWindowOpen', type<() => boolean>, {
    remote: true,
  }),
  onFlightStripWindowOpen: event('app:flightStripWindowOpen', type<boolean>),
  setFlightStripWindowOptions: notice(
    'app:setFlightStripWindowOptions',
    type<(options: FlightStripWindowOptions) => void>,
  ),
  getFlightStripWindowOptions: request(
    'app:getFlightStripWindowOptions',
    type<() => FlightStripWindowOptions>,
    { remote: true },
  ),
  onFlightStripWindowOptions: event('app:flightStripWindowOptions', type<FlightStripWindowOptions>),
  setFlightStripGuidance: notice(
    'app:setFlightStripGuidance',
    type<(guidance: FlightStripGuidance) => void>,
  ),
  getFlightStripGuidance: request('app:getFlightStripGuidance', type<() => FlightStripGuidance>, {
    remote: true,
  }),
  onFlightStripGuidance: event('app:flightStripGuidance', type<FlightStripGuidance>),
  setFlightStripGrip: notice('app:setFlightStripGrip', type<(grips: FlightStripGrip[]) => void>),
  toggleFlightStripLock: notice('app:toggleFlightStripLock', type<() => void>),
  dragFlightStrip: notice('app:dragFlightStrip', type<(phase: FlightStripDragPhase) => void>),
  setFlightStripContentSize: notice(
    'app:setFlightStripContentSize',
    type<(size: FlightStripContentSize) => void>,
  ),
  onUpdateStatus: event('app:updateStatus', type<UpdateStatus>),
  getCliFlags: request('app:getCliFlags', type<() => CliFlags>, { remote: true }),
  getProcessMemory: request('app:getProcessMemory', type<() => ProcessMemory>, { remote: true }),
  startLoading: request('app:startLoading', type<() => StartLoadingResult>, { remote: true }),
  getLoadingStatus: request('app:getLoadingStatus', type<() => LoadingStatus>, { remote: true }),
  clearCache: request('app:clearCache', type<() => ClearCacheResult>),
  onLoadingProgress: event('loading-progress', type<LoadingProgress>),
  getLogPath: request('app:getLogPath', type<() => string>, { remote: true }),
  reportStartupFailure: request(
    'app:reportStartupFailure',
    type<(failure: StartupFailure) => void>,
    { remote: true },
  ),
  openLogFile: request('app:openLogFile', type<() => string>),
  openLogFolder: request('app:openLogFolder', type<() => void>),
  getConfigPath: request('app:getConfigPath', type<() => string>, { remote: true }),
  openConfigFolder: request('app:openConfigFolder', type<() => string>),
  /** Answers why it could not be opened; nothing when it was. */
  openPath: request('app:openPath', type<(path: string) => string>),
  clipboardWrite: request('app:clipboardWrite', type<(text: string) => void>),
  clipboardWriteImage: request('app:clipboardWriteImage', type<(pngDataUrl: string) => boolean>),
  openExternal: request(
    'app:openExternal',
    type<(url: string) => { success: boolean; error?: string }>,
  ),
  getSimulationNotice: request('app:getSimulationNotice', type<() => { shouldShow: boolean }>, {
    remote: true,
  }),
  acknowledgeSimulationNotice: request('app:acknowledgeSimulationNotice', type<() => boolean>, {
    remote: true,
  }),
  getSendCrashReports: request('app:getSendCrashReports', type<() => boolean>, { remote: true }),
  getCrashReportId: request('app:getCrashReportId', type<() => string | null>, { remote: true }),
  setSendCrashReports: request('app:setSendCrashReports', type<(enabled: boolean) => boolean>),
  getXPlaneVersion: request('app:getXPlaneVersion', type<() => XPlaneVersion | null>, {
    remote: true,
  }),
  onFocusSearch: event('focus-search', type<undefined>),
  onMenuCommand: event('app:menuCommand', type<MenuCommand>),
  closeWindow: request('app:closeWindow', type<() => void>),
  getAppMenu: request('app:getAppMenu', type<() => AppMenuItem[]>),
  clickMenuItem: request('app:clickMenuItem', type<(id: string) => void>),
  onOpenSettings: event('app:openSettings', type<SettingsTabId | null>),
  setNativeLabels: notice('app:setNativeLabels', type<(labels: NativeLabels) => void>),
  noteAirportOpened: notice('app:airportOpened', type<(icao: string, name: string) => void>),
  setDesktopPrefs: notice('app:setDesktopPrefs', type<(settings: DesktopSettings) => void>),
  /** The pilot's choice, for the dialogs, menus and window buttons that the system draws. */
  setTheme: notice('app:setTheme', type<(theme: Theme) => void>),
  requestAttention: notice('app:requestAttention', type<() => void>),
  /** Pages can't bring their window to the front by themselves. */
  focusWindow: notice('app:focusWindow', type<() => void>),
  getWindowState: request('app:getWindowState', type<() => WindowState>),
  onWindowFocus: event('app:windowFocus', type<boolean>),
  onFullScreen: event('app:fullScreen', type<boolean>),
  titleBarDoubleClick: request('app:titleBarDoubleClick', type<() => void>),
  resyncCustomAirports: request(
    'airport:resync-custom',
    type<() => { synced: boolean; count: number; diff: number }>,
    { remote: true },
  ),
  onAirportsUpdated: event('airports-updated', type<undefined>),
  onAppAction: event('app:action', type<AppAction>),
  takePendingActions: request('app:takePendingActions', type<() => AppAction[]>),
  pickDirectory: request(
    'app:pickDirectory',
    type<(options: { title?: string; defaultPath?: string }) => string | null>,
  ),
  log: {
    error: notice('log:error', type<LogCall>, { remote: true, pack: messageAndValues }),
    warn: notice('log:warn', type<LogCall>, { remote: true, pack: messageAndValues }),
    info: notice('log:info', type<LogCall>, { remote: true, pack: messageAndValues }),
  },
};
