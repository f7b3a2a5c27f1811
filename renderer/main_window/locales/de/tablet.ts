/**
 * German messages for a page on another device that depends on the program running on the
 * computer, including lost connections and reset pairing.
 */
export const tablet = {
  desktopOnly: 'Gibt es in Corvane auf deinem Computer',
  reconnecting: 'Verbindung zu Corvane verloren. Neuer Versuch …',
  programEnded:
    'Corvane wurde auf deinem Computer geschlossen. Diese Seite macht weiter, sobald es wieder läuft.',
  pairingReset: 'Die Kopplung wurde zurückgesetzt. Scanne den QR-Code in Corvane noch einmal.',
};
