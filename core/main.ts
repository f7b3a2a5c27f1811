import { join } from 'node:path';
import { PRODUCT_LINKS } from '@common/app/productLinks';
import { CRASH_SERVICE_ADDRESS } from '@common/crashReports/settings';
import { toError } from '@common/text/errors';
import * as electron from 'electron';
import { setUpAddons } from './addons/setUpAddons';
import { setUpAnalytics } from './analytics/setUpAnalytics';
import { readCrashReportConsent } from './config/configFile';
import { setUpDebug } from './debug/setUpDebug';
import { setUpFeeds } from './feeds/setUpFeeds';
import { layFoundation } from './foundation';
import { setUpLinks } from './links/setUpLinks';
import { setUpLogging } from './logging/setUpLogging';
import { startCrashReports } from './logging/startCrashReports';
import { logStartupBanner } from './logging/startupBanner';
import { setUpMenu } from './menu/setUpMenu';
import { type Navdata, setUpNavdata } from './navdata/setUpNavdata';
import { setUpPlans } from './plans/setUpPlans';
import { setUpAssistantAccess } from './remote/assistant/setUpAssistantAccess';
import { setUpTabletAccess } from './remote/tablets/setUpTabletAccess';
import { setUpFlights } from './sim/flights/setUpFlights';
import { setUpSimulator } from './sim/setUpSimulator';
import { endWithFatalError } from './startup/fatalError';
import { answerPermissionRequests, registerPageScheme, servePages } from './startup/pages';
import { watchProcessErrors } from './startup/processErrors';
import { logSessionEnd } from './startup/sessionEnd';
import { createStops } from './startup/stops';
import { setUpSystem } from './system/setUpSystem';
import { setUpUpdates } from './updates/setUpUpdates';
import { setUpWindows } from './windows/setUpWindows';

/**
 * The back end's start and end as a list: the foundation, what must stand before the application
 * shell is ready, then `start` with a line for each feature.
 */

const { app, protocol, session } = electron;
const startedAt = Date.now();
let isQuitting = false;
let navdata: Navdata | null = null;

const foundation = layFoundation(electron, () => isQuitting);
const { logger, analytics } = foundation;
const { untilQuit, stopAll } = createStops(logger);
const isCrashReportingOn =
  app.isPackaged &&
  CRASH_SERVICE_ADDRESS !== '' &&
  readCrashReportConsent(foundation.userDataFolder);
const crashReportsStarted = isCrashReportingOn && startCrashReports(foundation);

app.setName('Corvane');
registerPageScheme(protocol);
watchProcessErrors({
  process,
  logger,
  recoverDatabase: (error) => navdata?.cache.checkDatabaseCorruption(error) ?? false,
});
if (!app.isPackaged) {
  const port = process.env.CORVANE_DEBUG_PORT ?? '9222';
  app.commandLine.appendSwitch('remote-debugging-port', port);
}
// Fields for dates follow the language on the screen, as all other dates do.
app.commandLine.appendSwitch('enable-features', 'LangAttributeAwareFormControlUI');
// Pages keep settings and plans in their storage, of which a crash would take the last minute.
app.commandLine.appendSwitch('enable-aggressive-domstorage-flushing');
// A page would let its garbage pile up while the computer has memory left, which X-Plane can use.
if (!app.commandLine.hasSwitch('js-flags')) {
  app.commandLine.appendSwitch('js-flags', '--max-semi-space-size=8 --heap-growing-percent=70');
}

// The system can hand over links, and other starts of the program, before the shell is ready.
const windows = untilQuit(setUpWindows(foundation));
const links = untilQuit(setUpLinks(foundation, windows));
const updates = untilQuit(setUpUpdates(foundation, windows));

app.on('activate', () => windows.mainWindow.ensure());
app.on('window-all-closed', () => {
  if (process.platform !== 'darwin') app.quit();
});
app.on('before-quit', () => {
  isQuitting = true;
  analytics.endSession();
  logSessionEnd(logger, startedAt);
  stopAll();
});
app.on('will-quit', (event) => {
  // The last usage events get a moment, at most a second, to leave.
  const lastRequests = analytics.lastRequests();
  if (!lastRequests) return;
  event.preventDefault();
  void lastRequests.then(() => app.exit());
});
void Promise.all([app.whenReady(), crashReportsStarted])
  .then(start)
  .catch((error: unknown) => {
    logger.error('Start-up failed', toError(error));
    endWithFatalError(
      electron,
      'Corvane could not start. Please restart the app or reinstall.',
      error,
    );
  });

async function start(): Promise<void> {
  logStartupBanner({ ...foundation, app, screen: electron.screen, isCrashReportingOn });
  analytics.startSession();
  app.setAboutPanelOptions({
    applicationName: 'Corvane',
    applicationVersion: foundation.appVersion,
    website: PRODUCT_LINKS.home,
  });
  answerPermissionRequests(session.defaultSession);
  servePages(protocol, join(import.meta.dirname, '..', 'renderer'));

  setUpMenu(foundation, { windows, links, updates });
  setUpLogging(foundation);
  setUpSystem(foundation, windows);
  const { trackDisplayMetrics } = setUpAnalytics(foundation);
  const getAirportCodes = (icao: string) => navdata?.dataManager.getAirportCodes(icao) ?? null;
  const feeds = untilQuit(setUpFeeds(foundation, { getAirportCodes }));
  navdata = await setUpNavdata(foundation, { ...windows, ...feeds });
  if (!navdata) return;
  untilQuit(navdata);
  setUpDebug(foundation, navdata);
  untilQuit(setUpPlans(foundation, { ...windows, ...links, ...feeds, navdata }));
  const addons = setUpAddons(foundation, { ...windows, ...navdata });
  const simulator = setUpSimulator(foundation, { ...windows, ...navdata, ...addons });
  untilQuit(setUpFlights(foundation, { ...windows, ...navdata, ...simulator }));
  untilQuit(setUpTabletAccess(foundation, simulator));
  untilQuit(setUpAssistantAccess(foundation, windows));

  trackDisplayMetrics(windows.mainWindow.open());
}
