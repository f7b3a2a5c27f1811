/**
 * Polish headings for the shortcut list, with names for shortcuts that work inside the program.
 */
export const shortcuts = {
  title: 'Skróty klawiszowe',
  description: 'Wszystkie skróty, tak jak w menu.',
  inApp: {
    title: 'W programie',
    debugPanels: 'Panele debugowania',
    closeDialog: 'Zamknij okno lub menu',
  },
};
