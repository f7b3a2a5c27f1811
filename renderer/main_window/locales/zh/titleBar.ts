/**
 * Chinese texts for the title bar and its debug menu.
 */
export const titleBar = {
  version: 'v{{version}}',
  debug: '调试',
  panels: '面板',
  hideDebugMenu: '隐藏调试菜单（⌃⇧D）',
  fullScreenHint: '按 {{keys}} 退出全屏',
  appMenu: '菜单',
};
