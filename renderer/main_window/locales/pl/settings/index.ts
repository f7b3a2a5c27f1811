/*
 * Joins the Polish texts of the settings sections into one object, with the window's own title,
 * tab names and general errors. Each section is written in its own module and attached here under
 * the name it is imported by, so import names double as lookup keys.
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
 * The keys under tabs match the section keys below with one exception: the tab called data belongs
 * with the section called navigation. A new section needs both an entry in tabs and its imported
 * object. notKept is a lowercase clause without a full stop, unlike its neighbours, so it suits a
 * place inside a longer message.
 */
export const settings = {
  title: 'Ustawienia',
  subtitle: 'Dostosuj program do siebie',
  notChanged: 'Nie udało się zmienić ustawienia.',
  notKept: 'nie udało się zapisać wyboru',
  readFailed: 'Nie udało się tego odczytać.',
  tabs: {
    xplane: 'X-Plane',
    launcher: 'Ustawienia lotu',
    data: 'Dane nawigacyjne',
    appearance: 'Wygląd',
    flightStrip: 'Pasek lotu',
    units: 'Jednostki',
    graphics: 'Grafika',
    flights: 'Loty',
    planner: 'Planer lotu',
    airports: 'Lotniska',
    simbrief: 'SimBrief',
    companionApps: 'Programy towarzyszące',
    tablet: 'Dostęp z tabletu',
    assistant: 'Asystenci AI',
    logs: 'Logi X-Plane',
    support: 'Pomoc',
    about: 'O programie',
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
