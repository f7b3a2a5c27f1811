/**
 * Connection messages for the tablet page. A lost link or a closed program recovers without the
 * reader's help, but `pairingReset` requires a new scan.
 */
export const tablet = {
  desktopOnly: 'Only aboard Corvane on yer computer',
  reconnecting: "Connection to Corvane lost. Reconnectin'…",
  programEnded: 'Corvane was closed on yer computer. This page sails on when it runs again.',
  pairingReset: 'Pairing was reset. Scan the QR code in Corvane again.',
};
