/**
 * Russian title bar texts; hideDebugMenu has its shortcut written in, while fullScreenHint
 * receives {{keys}}.
 */
export const titleBar = {
  version: 'v{{version}}',
  debug: 'debug',
  panels: 'Панели',
  hideDebugMenu: 'Скрыть меню отладки (⌃⇧D)',
  fullScreenHint: 'Нажмите {{keys}}, чтобы выйти из полноэкранного режима',
  appMenu: 'Меню',
};
