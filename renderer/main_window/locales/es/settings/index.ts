/*
 * Gathers the Spanish settings wording into one object, with a text module for each settings
 * section and the shared title, failure messages and tab names written inline. Sections are nested
 * under their import names, so a lookup such as settings.units.speed depends on both the import
 * and the property here. The launcher module is the settings one from this folder, separate from
 * the flight setup wording.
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
 * Tab names mostly share their section's key, but the navigation section has its label under
 * tabs.data. Other texts spell out menu paths such as "Ajustes > Soporte", so renaming the title
 * or a tab means updating those sentences too.
 */
export const settings = {
  title: 'Ajustes',
  subtitle: 'Configura tus preferencias',
  notChanged: 'No se pudo cambiar el ajuste.',
  notKept: 'no se pudo guardar la elección',
  readFailed: 'Esto no se pudo leer.',
  tabs: {
    xplane: 'X-Plane',
    launcher: 'Configuración del vuelo',
    data: 'Datos de navegación',
    appearance: 'Apariencia',
    flightStrip: 'Barra de vuelo',
    units: 'Unidades',
    graphics: 'Gráficos',
    flights: 'Vuelos',
    planner: 'Planificador',
    airports: 'Aeropuertos',
    simbrief: 'SimBrief',
    companionApps: 'Apps complementarias',
    tablet: 'Acceso desde tableta',
    assistant: 'Asistentes de IA',
    logs: 'Registros de X-Plane',
    support: 'Soporte',
    about: 'Acerca de',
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
