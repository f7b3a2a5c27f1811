/**
 * Italian headings for the keyboard shortcut list; inApp labels shortcuts within the app.
 */
export const shortcuts = {
  title: 'Scorciatoie da tastiera',
  description: 'Tutte le scorciatoie, come nel menu.',
  inApp: {
    title: 'Nell’app',
    debugPanels: 'Pannelli di debug',
    closeDialog: 'Chiudi finestra o menu',
  },
};
