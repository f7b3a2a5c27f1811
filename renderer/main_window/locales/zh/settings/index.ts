/*
 * Joins the Chinese texts of the settings into one object: the general titles and failure messages
 * stand here, while the texts of each page come from a sibling module.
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
 * A new page needs its import, its shorthand property and a label in tabs. The keys of labels and
 * pages agree but for one pair: the label is called data where the page texts are called
 * navigation.
 */
export const settings = {
  title: '设置',
  subtitle: '按你的习惯调整',
  notChanged: '无法更改此设置。',
  notKept: '无法保存所选项',
  readFailed: '无法读取。',
  tabs: {
    xplane: 'X-Plane',
    launcher: '飞行设置',
    data: '导航数据',
    appearance: '外观',
    flightStrip: '飞行信息条',
    units: '单位',
    graphics: '图形',
    flights: '飞行',
    planner: '飞行规划器',
    airports: '机场',
    simbrief: 'SimBrief',
    companionApps: '配套应用',
    tablet: '平板访问',
    assistant: 'AI 助手',
    logs: 'X-Plane 日志',
    support: '支持',
    about: '关于',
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
