/**
 * Polish texts for the page opened on a tablet. A lost connection and a closed program resolve by
 * themselves, but a pairing reset needs a new QR scan.
 */
export const tablet = {
  desktopOnly: 'Dostępne w Corvane na komputerze',
  reconnecting: 'Utracono połączenie z Corvane. Łączenie…',
  programEnded:
    'Corvane na komputerze został zamknięty. Ta strona ruszy dalej, gdy znów będzie działać.',
  pairingReset: 'Parowanie zresetowano. Zeskanuj ponownie kod QR w Corvane.',
};
