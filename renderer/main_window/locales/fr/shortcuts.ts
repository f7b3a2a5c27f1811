/**
 * Labels the keyboard shortcut list in French, with the shortcuts that work inside the app in a
 * group of their own under `inApp`.
 */
export const shortcuts = {
  title: 'Raccourcis clavier',
  description: 'Tous les raccourcis, comme dans le menu.',
  inApp: {
    title: 'Dans l’app',
    debugPanels: 'Panneaux de débogage',
    closeDialog: 'Fermer la boîte de dialogue ou le menu',
  },
};
