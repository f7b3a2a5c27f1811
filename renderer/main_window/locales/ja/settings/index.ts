/*
 * Assembles the Japanese settings texts from one table per page, adding the title, the tab labels
 * and the messages for settings that couldn't be read, changed or kept. Each imported name is also
 * its key, so a page's text is reached by a path such as `settings.units.distance`.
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
 * The keys in `tabs` match the page tables below, with one exception: the tab `data` has no table
 * of that name, and the table `navigation` has no tab of that name. Code that builds a path from a
 * tab key must allow for this.
 */
export const settings = {
  title: '設定',
  subtitle: '使い方に合わせて調整',
  notChanged: '設定を変更できませんでした。',
  notKept: '選択を保存できませんでした',
  readFailed: '読み取れませんでした。',
  tabs: {
    xplane: 'X-Plane',
    launcher: 'フライト設定',
    data: '航法データ',
    appearance: '外観',
    flightStrip: 'フライトストリップ',
    units: '単位',
    graphics: 'グラフィック',
    flights: 'フライト',
    planner: 'プランナー',
    airports: '空港',
    simbrief: 'SimBrief',
    companionApps: '連携アプリ',
    tablet: 'タブレット接続',
    assistant: 'AIアシスタント',
    logs: 'X-Planeログ',
    support: 'サポート',
    about: 'このアプリについて',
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
