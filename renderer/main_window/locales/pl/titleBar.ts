/**
 * Polish labels for the title bar. The debug shortcut is written into its text, whereas the full
 * screen keys are filled in.
 */
export const titleBar = {
  version: 'v{{version}}',
  debug: 'debug',
  panels: 'Panele',
  hideDebugMenu: 'Ukryj menu debugowania (⌃⇧D)',
  fullScreenHint: 'Naciśnij {{keys}}, aby wyjść z pełnego ekranu',
  appMenu: 'Menu',
};
