/*
 * Joins the Portuguese text of each settings page with the titles and tab labels around them.
 * Every page lives in its own module and is attached under its import name, so a renamed export
 * changes the lookup path used by that page. A new page needs both an import with its shorthand
 * entry and a label under tabs.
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
 * Tab keys match the section names except for one: the label is under data while the section is
 * navigation. notKept is a lower-case fragment without a full stop, fit for the end of another
 * sentence.
 */
export const settings = {
  title: 'Configurações',
  subtitle: 'Configure suas preferências',
  notChanged: 'Não foi possível mudar a configuração.',
  notKept: 'não foi possível salvar a escolha',
  readFailed: 'Não foi possível ler isto.',
  tabs: {
    xplane: 'X-Plane',
    launcher: 'Configuração do voo',
    data: 'Dados de navegação',
    appearance: 'Aparência',
    flightStrip: 'Barra de voo',
    units: 'Unidades',
    graphics: 'Gráficos',
    flights: 'Voos',
    planner: 'Planejador',
    airports: 'Aeroportos',
    simbrief: 'SimBrief',
    companionApps: 'Apps complementares',
    tablet: 'Acesso por tablet',
    assistant: 'Assistentes de IA',
    logs: 'Logs do X-Plane',
    support: 'Suporte',
    about: 'Sobre',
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
