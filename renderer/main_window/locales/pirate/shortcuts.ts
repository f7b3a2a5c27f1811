/**
 * Headings for the shortcut list, with names for shortcuts that belong to the app itself under
 * `inApp`.
 */
export const shortcuts = {
  title: 'Keyboard Shortcuts',
  description: "Every shortcut, as the menu lists 'em.",
  inApp: {
    title: 'Aboard the app',
    debugPanels: 'Debug panels',
    closeDialog: 'Close dialog or menu',
  },
};
