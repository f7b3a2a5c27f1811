/**
 * Russian texts for the list of keyboard shortcuts.
 */
export const shortcuts = {
  title: 'Сочетания клавиш',
  description: 'Все сочетания, как в меню.',
  inApp: {
    title: 'В программе',
    debugPanels: 'Панели отладки',
    closeDialog: 'Закрыть окно или меню',
  },
};
