/*
 * Builds the French text table for the settings pages. The imported tables go in unchanged under
 * their own names, next to the page title, three failure texts and the tab labels. i18next finds a
 * text by its path through this object, so a key such as `settings.launcher.webApiPortRestart`
 * passes through `launcher` here into that table. A key that this language lacks is shown in
 * English, because i18n.ts sets English as the fallback.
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
 * Tab labels and tables share their keys but for one pair: the label is `data`, while the table is
 * `navigation`. `notKept` starts with a small letter and has no full stop, unlike its neighbours,
 * because it reads as part of a longer sentence; keep it that way when rewording.
 */
export const settings = {
  title: 'Paramètres',
  subtitle: 'Réglez Corvane à votre façon',
  notChanged: 'Le paramètre n’a pas pu être changé.',
  notKept: 'le choix n’a pas pu être enregistré',
  readFailed: 'Lecture impossible.',
  tabs: {
    xplane: 'X-Plane',
    launcher: 'Préparation du vol',
    data: 'Données de nav',
    appearance: 'Apparence',
    flightStrip: 'Bandeau de vol',
    units: 'Unités',
    graphics: 'Graphismes',
    flights: 'Vols',
    planner: 'Planificateur',
    airports: 'Aéroports',
    simbrief: 'SimBrief',
    companionApps: 'Apps compagnons',
    tablet: 'Accès tablette',
    assistant: 'Assistants IA',
    logs: 'Journal X-Plane',
    support: 'Assistance',
    about: 'À propos',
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
