/**
 * Titles the shortcut list in Japanese and names the in-app shortcuts separately.
 */
export const shortcuts = {
  title: 'キーボードショートカット',
  description: 'メニューにあるすべてのショートカットです。',
  inApp: {
    title: 'アプリ内',
    debugPanels: 'デバッグパネル',
    closeDialog: 'ダイアログやメニューを閉じる',
  },
};
