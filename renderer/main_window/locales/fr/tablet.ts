/**
 * Tells a tablet user in French why the page is not working, and what to do differs by case: wait
 * during `reconnecting`, start the program again on the computer after `programEnded`, or scan a
 * new code after `pairingReset`. settings/tablet.ts exports the same name for the settings page.
 */
export const tablet = {
  desktopOnly: 'Disponible dans Corvane sur votre ordinateur',
  reconnecting: 'Connexion à Corvane perdue. Reconnexion…',
  programEnded:
    'Corvane a été fermé sur votre ordinateur. Cette page reprendra quand il sera relancé.',
  pairingReset: 'L’association a été réinitialisée. Scannez à nouveau le QR code dans Corvane.',
};
