/*
 * Joins the Russian texts of the settings window: its own titles, the tab names and one nested
 * table for each imported module. These modules sit in the settings folder, so launcher, simbrief,
 * tablet and others here are separate from the top-level tables of the same names.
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
 * Tab names and tab contents are separate entries: tabs.units is the label and units the texts
 * behind it. The keys agree except for tabs.data, where the sub-table in the same position is
 * navigation. Other texts quote title and the labels under tabs as menu paths.
 */
export const settings = {
  title: 'Настройки',
  subtitle: 'Настройте программу под себя',
  notChanged: 'Не удалось изменить настройку.',
  notKept: 'не удалось сохранить выбор',
  readFailed: 'Не удалось это прочитать.',
  tabs: {
    xplane: 'X-Plane',
    launcher: 'Настройка полёта',
    data: 'Навигационные данные',
    appearance: 'Внешний вид',
    flightStrip: 'Полётная панель',
    units: 'Единицы',
    graphics: 'Графика',
    flights: 'Полёты',
    planner: 'Планировщик',
    airports: 'Аэропорты',
    simbrief: 'SimBrief',
    companionApps: 'Программы-спутники',
    tablet: 'Доступ с планшета',
    assistant: 'ИИ-ассистенты',
    logs: 'Журналы X-Plane',
    support: 'Поддержка',
    about: 'О программе',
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
