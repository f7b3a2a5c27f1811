/*
 * Gathers the wording of the settings pages into one tree, with the shared texts and tab names
 * written inline. Each page's texts live in a sibling module and are mounted under the import's
 * own name. Several of those names, such as `launcher`, also exist as exports elsewhere in this
 * locale, so the import path decides which texts are used.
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
 * Tab names and page branches share their keys with one exception: the tab is `tabs.data`, but its
 * page sits under `navigation`, so one key can't be derived from the other there. `notKept` is a
 * lower-case fragment meant to sit inside a longer sentence, unlike the full sentences beside it.
 */
export const settings = {
  title: 'Settings',
  subtitle: "Have it yer way, cap'n",
  notChanged: 'The setting could not be changed.',
  notKept: 'the choice could not be saved',
  readFailed: 'This could not be read.',
  tabs: {
    xplane: 'X-Plane',
    launcher: "Riggin'",
    data: 'Nav data',
    appearance: 'Appearance',
    flightStrip: 'Flight Strip',
    units: 'Units',
    graphics: 'Graphics',
    flights: 'Voyages',
    planner: 'Voyage planner',
    airports: 'Ports',
    simbrief: 'SimBrief',
    companionApps: 'Companion apps',
    tablet: 'Tablet access',
    assistant: 'AI assistants',
    logs: 'X-Plane logs',
    support: 'Support',
    about: 'About',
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
