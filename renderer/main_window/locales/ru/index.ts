/*
 * Gathers the Russian texts of the main window into one table, one module for each top-level key.
 * A text is reached by the path of its keys, so appActions.planFaults.noPlan comes from the
 * planFaults object in ./appActions. Some names occur again deeper down: simbrief and units here
 * are not the modules of the same name that settings imports from its own folder.
 */
import type { LocaleTable } from '../localeTable';
import { addonManager } from './addonManager';
import { airportFilters } from './airportFilters';
import { airportInfo } from './airportInfo';
import { analytics } from './analytics';
import { app } from './app';
import { appActions } from './appActions';
import { assistant } from './assistant';
import { chartOverlay } from './chartOverlay';
import { common } from './common';
import { directions } from './directions';
import { errorBoundary } from './errorBoundary';
import { explore } from './explore';
import { explorePanel } from './explorePanel';
import { flightInfoPanel } from './flightInfoPanel';
import { flightPlanBar } from './flightPlanBar';
import { flightStrip } from './flightStrip';
import { landing } from './landing';
import { launcher } from './launcher';
import { layers } from './layers';
import { loading } from './loading';
import { logbook } from './logbook';
import { mapContextMenu } from './mapContextMenu';
import { morse } from './morse';
import { nativeShell } from './nativeShell';
import { navInfo } from './navInfo';
import { navigation } from './navigation';
import { networkPopup } from './networkPopup';
import { planBuilder } from './planBuilder';
import { procedures } from './procedures';
import { profile } from './profile';
import { profileEditor } from './profileEditor';
import { replay } from './replay';
import { settings } from './settings';
import { setup } from './setup';
import { shortcuts } from './shortcuts';
import { simbrief } from './simbrief';
import { simbriefDialog } from './simbriefDialog';
import { simulationNotice } from './simulationNotice';
import { stands } from './stands';
import { sunArc } from './sunArc';
import { supportPrompt } from './supportPrompt';
import { tablet } from './tablet';
import { taxiGuidance } from './taxiGuidance';
import { thirdPartyNotices } from './thirdPartyNotices';
import { titleBar } from './titleBar';
import { toolbar } from './toolbar';
import { units } from './units';
import { update } from './update';
import { weightBalance } from './weightBalance';

/**
 * The order of these keys matters as well as their names: tables.test.ts compares the flattened
 * key list of each language in LANGUAGES with the English one as an ordered array. It also rejects
 * blank texts and any text whose set of {{…}} names differs from the English, though a name may be
 * moved or repeated. The texts under directions must equal the English ones, since compass letters
 * stay as on charts.
 */
const ru: LocaleTable = {
  common,
  units,
  directions,
  app,
  setup,
  loading,
  stands,
  planBuilder,
  toolbar,
  airportFilters,
  explore,
  settings,
  airportInfo,
  navigation,
  flightStrip,
  taxiGuidance,
  procedures,
  layers,
  launcher,
  addonManager,
  simbrief,
  flightInfoPanel,
  weightBalance,
  simbriefDialog,
  errorBoundary,
  titleBar,
  explorePanel,
  sunArc,
  update,
  logbook,
  landing,
  replay,
  navInfo,
  networkPopup,
  mapContextMenu,
  analytics,
  supportPrompt,
  flightPlanBar,
  profile,
  thirdPartyNotices,
  tablet,
  assistant,
  nativeShell,
  simulationNotice,
  chartOverlay,
  appActions,
  shortcuts,
  morse,
  profileEditor,
};

export default ru;
