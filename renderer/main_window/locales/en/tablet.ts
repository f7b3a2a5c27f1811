/**
 * English messages for a page on another device that depends on the program running on the
 * computer.
 */
export const tablet = {
  desktopOnly: 'Available in Corvane on your computer',
  reconnecting: 'Connection to Corvane lost. Reconnecting…',
  programEnded: 'Corvane was closed on your computer. This page goes on when it runs again.',
  pairingReset: 'Pairing was reset. Scan the QR code in Corvane again.',
} as const;
