/**
 * Title bar texts. `hideDebugMenu` spells out its shortcut literally, while `fullScreenHint`
 * receives its keys.
 */
export const titleBar = {
  version: 'v{{version}}',
  debug: 'debug',
  panels: 'Panels',
  hideDebugMenu: 'Stow the debug menu (⌃⇧D)',
  fullScreenHint: 'Press {{keys}} to leave full screen',
  appMenu: 'Menu',
};
