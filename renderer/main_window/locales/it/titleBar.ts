/**
 * Italian title bar labels; the debug shortcut is written into hideDebugMenu, whereas
 * fullScreenHint receives its keys.
 */
export const titleBar = {
  version: 'v{{version}}',
  debug: 'debug',
  panels: 'Pannelli',
  hideDebugMenu: 'Nascondi il menu di debug (⌃⇧D)',
  fullScreenHint: 'Premi {{keys}} per uscire dallo schermo intero',
  appMenu: 'Menu',
};
