/*
 * Gathers the Italian text of the settings pages into one object. Each section is written in its
 * own module and imported here, while the page title, the tab labels and a few shared error
 * messages are held directly, so a section's text is reached through its key on this object.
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
 * Section keys match the tab keys except in one place: tabs has data where the sections have
 * navigation, so a section cannot be looked up by tab key alone. notKept starts in lower case,
 * unlike its neighbours, so it reads as a fragment inside a longer message.
 */
export const settings = {
  title: 'Impostazioni',
  subtitle: 'Configura le tue preferenze',
  notChanged: 'Impossibile cambiare l’impostazione.',
  notKept: 'impossibile salvare la scelta',
  readFailed: 'Impossibile leggere questi dati.',
  tabs: {
    xplane: 'X-Plane',
    launcher: 'Configurazione volo',
    data: 'Dati di navigazione',
    appearance: 'Aspetto',
    flightStrip: 'Barra di volo',
    units: 'Unità',
    graphics: 'Grafica',
    flights: 'Voli',
    planner: 'Pianificatore di volo',
    airports: 'Aeroporti',
    simbrief: 'SimBrief',
    companionApps: 'App di supporto',
    tablet: 'Accesso da tablet',
    assistant: 'Assistenti IA',
    logs: 'Log di X-Plane',
    support: 'Supporto',
    about: 'Informazioni',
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
