/**
 * Labels the title bar in Japanese; `hideDebugMenu` spells out its shortcut, while
 * `fullScreenHint` receives its keys.
 */
export const titleBar = {
  version: 'v{{version}}',
  debug: 'デバッグ',
  panels: 'パネル',
  hideDebugMenu: 'デバッグメニューを隠す（⌃⇧D）',
  fullScreenHint: '{{keys}}を押すとフルスクリーンを終了します',
  appMenu: 'メニュー',
};
