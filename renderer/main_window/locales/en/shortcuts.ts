/**
 * English headings for the shortcut list, plus names for shortcuts inside the app.
 */
export const shortcuts = {
  title: 'Keyboard Shortcuts',
  description: 'Every shortcut, as listed in the menu.',
  inApp: {
    title: 'In the app',
    debugPanels: 'Debug panels',
    closeDialog: 'Close dialog or menu',
  },
} as const;
