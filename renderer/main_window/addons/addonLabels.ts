/** The badge of a plugin, by the system that it is made for. */
export const ADDON_PLATFORM_LABELS = {
  win: 'Win',
  mac: 'Mac',
  lin: 'Linux',
  multi: 'Multi',
  unknown: '?',
} as const;

/** Another ending keeps FlyWithLua from running a script. */
export const luaScriptExtension = (enabled: boolean): string => (enabled ? '.lua' : '.xfml');
