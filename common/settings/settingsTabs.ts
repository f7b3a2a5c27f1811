/** The tabs of the settings dialog, in the order in which it shows them. */
export const SETTINGS_TAB_IDS = [
  'xplane',
  'launcher',
  'data',
  'appearance',
  'flight-strip',
  'units',
  'graphics',
  'flights',
  'planner',
  'airports',
  'simbrief',
  'companion-apps',
  'tablet',
  'assistant',
  'logs',
  'support',
  'about',
] as const;

export type SettingsTabId = (typeof SETTINGS_TAB_IDS)[number];
