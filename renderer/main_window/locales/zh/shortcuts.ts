/**
 * Chinese texts for the list of keyboard shortcuts.
 */
export const shortcuts = {
  title: '键盘快捷键',
  description: '菜单中列出的所有快捷键。',
  inApp: {
    title: '应用内',
    debugPanels: '调试面板',
    closeDialog: '关闭对话框或菜单',
  },
};
