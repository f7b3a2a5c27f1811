/**
 * Labels the window's title bar in French. `hideDebugMenu` has its key combination written into
 * the text, so a changed shortcut means editing it here, whereas `fullScreenHint` receives its
 * keys as a value. The "v" of `version` is part of the text too.
 */
export const titleBar = {
  version: 'v{{version}}',
  debug: 'debug',
  panels: 'Panneaux',
  hideDebugMenu: 'Masquer le menu de débogage (⌃⇧D)',
  fullScreenHint: '{{keys}} pour quitter le plein écran',
  appMenu: 'Menu',
};
