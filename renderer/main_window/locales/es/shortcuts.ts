/**
 * Spanish labels for the keyboard shortcut list, with the in-app shortcuts nested under inApp.
 */
export const shortcuts = {
  title: 'Atajos de teclado',
  description: 'Todos los atajos, tal como aparecen en el menú.',
  inApp: {
    title: 'En la aplicación',
    debugPanels: 'Paneles de depuración',
    closeDialog: 'Cerrar diálogo o menú',
  },
};
