/**
 * German texts for the overview of keyboard shortcuts, with a group for those inside the app.
 */
export const shortcuts = {
  title: 'Tastenkürzel',
  description: 'Alle Tastenkürzel, wie sie im Menü stehen.',
  inApp: {
    title: 'In der App',
    debugPanels: 'Debug-Fenster',
    closeDialog: 'Dialog oder Menü schließen',
  },
};
