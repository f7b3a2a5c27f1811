/**
 * Spanish title bar text. The debug shortcut is written into its string, while fullScreenHint
 * receives its keys as a value, so a changed debug shortcut must be edited here too.
 */
export const titleBar = {
  version: 'v{{version}}',
  debug: 'depuración',
  panels: 'Paneles',
  hideDebugMenu: 'Ocultar el menú de depuración (⌃⇧D)',
  fullScreenHint: 'Pulsa {{keys}} para salir de la pantalla completa',
  appMenu: 'Menú',
};
