/**
 * Title bar text. version adds the "v", so pass the bare number.
 */
export const titleBar = {
  version: 'v{{version}}',
  debug: 'depuração',
  panels: 'Painéis',
  hideDebugMenu: 'Ocultar o menu de depuração (⌃⇧D)',
  fullScreenHint: 'Pressione {{keys}} para sair da tela cheia',
  appMenu: 'Menu',
};
