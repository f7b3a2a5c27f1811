/*
 * Gathers the German texts of the settings pages into one object. The wording of each page lives
 * in a sibling module, while the title, shared failure messages and tab names are written here.
 * The imported names become translation keys, and the launcher, airports and simbrief modules are
 * the settings pages, not the same-named exports elsewhere in the locale.
 */
import { about } from './about';
import { airports } from './airports';
import { appearance } from './appearance';
import { assistant } from './assistant';
import { companionApps } from './companionApps';
import { flightStrip } from './flightStrip';
import { flights } from './flights';
import { graphics } from './graphics';
import { launcher } from './launcher';
import { logs } from './logs';
import { navigation } from './navigation';
import { planner } from './planner';
import { simbrief } from './simbrief';
import { support } from './support';
import { tablet } from './tablet';
import { units } from './units';
import { xplane } from './xplane';

/**
 * A new page needs both a label under tabs and its imported section below. The keys match except
 * for navigation, whose tab is called data.
 */
export const settings = {
  title: 'Einstellungen',
  subtitle: 'Corvane nach deinen Wünschen',
  notChanged: 'Die Einstellung konnte nicht geändert werden.',
  notKept: 'Die Auswahl ließ sich nicht speichern',
  readFailed: 'Das konnte nicht gelesen werden.',
  tabs: {
    xplane: 'X-Plane',
    launcher: 'Flug einrichten',
    data: 'Navigationsdaten',
    appearance: 'Aussehen',
    flightStrip: 'Flugleiste',
    units: 'Einheiten',
    graphics: 'Grafik',
    flights: 'Flüge',
    planner: 'Flugplaner',
    airports: 'Flughäfen',
    simbrief: 'SimBrief',
    companionApps: 'Begleit-Apps',
    tablet: 'Tablet-Zugriff',
    assistant: 'KI-Assistenten',
    logs: 'X-Plane-Logs',
    support: 'Support',
    about: 'Über Corvane',
  },
  xplane,
  launcher,
  navigation,
  appearance,
  flightStrip,
  units,
  graphics,
  flights,
  planner,
  airports,
  simbrief,
  companionApps,
  tablet,
  assistant,
  logs,
  support,
  about,
};
