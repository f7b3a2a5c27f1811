/**
 * Italian messages for the tablet page, telling a lost connection from a closed program and from a
 * pairing that needs a new scan.
 */
export const tablet = {
  desktopOnly: 'Disponibile in Corvane sul tuo computer',
  reconnecting: 'Connessione con Corvane persa. Nuovo tentativo…',
  programEnded:
    'Corvane è stato chiuso sul computer. Questa pagina riprende quando è di nuovo aperto.',
  pairingReset: 'L’abbinamento è stato azzerato. Scansiona di nuovo il codice QR in Corvane.',
};
