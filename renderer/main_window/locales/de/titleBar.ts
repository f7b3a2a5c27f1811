/**
 * German title bar labels. The version text adds its own "v", so pass the bare number.
 */
export const titleBar = {
  version: 'v{{version}}',
  debug: 'debug',
  panels: 'Fenster',
  hideDebugMenu: 'Debug-Menü ausblenden (⌃⇧D)',
  fullScreenHint: '{{keys}} beendet das Vollbild',
  appMenu: 'Menü',
};
