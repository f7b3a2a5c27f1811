/**
 * Shortcut list text; inApp covers keys handled inside the app.
 */
export const shortcuts = {
  title: 'Atalhos de teclado',
  description: 'Todos os atalhos, como aparecem no menu.',
  inApp: {
    title: 'No aplicativo',
    debugPanels: 'Painéis de depuração',
    closeDialog: 'Fechar diálogo ou menu',
  },
};
