export const tablet = {
  desktopOnly: 'Available in Corvane on your computer',
  reconnecting: 'Connection to Corvane lost. Reconnecting…',
  pairingReset: 'Pairing was reset. Scan the QR code in Corvane again.',
} as const;
