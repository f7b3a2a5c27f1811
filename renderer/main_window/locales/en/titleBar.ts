/**
 * English title bar labels. The version text adds its own "v" before the number.
 */
export const titleBar = {
  version: 'v{{version}}',
  debug: 'debug',
  panels: 'Panels',
  hideDebugMenu: 'Hide debug menu (⌃⇧D)',
  fullScreenHint: 'Press {{keys}} to leave full screen',
  appMenu: 'Menu',
} as const;
