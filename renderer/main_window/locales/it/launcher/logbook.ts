/**
 * Italian text for the list of recent flights and its copy and restore actions. The limit of 10 is
 * written out in emptyHint, so a different limit means editing that sentence too.
 */
export const logbook = {
  clearAll: 'Cancella tutto',
  empty: 'Nessun volo recente',
  emptyHint: 'I tuoi ultimi 10 voli appariranno qui dopo l’avvio',
  shareHint:
    'Un volo ti ha dato problemi? Fai clic sull’icona di copia per condividerne i dettagli con lo sviluppatore su Discord.',
  timeLive: 'Attuale',
  coldAndDark: 'Cold & dark',
  ready: 'Pronto al volo',
  copyJson: 'Copia il JSON di avvio',
  copyJsonToast: 'JSON di avvio copiato. Incollalo su Discord se questo volo ti dà problemi.',
  restore: 'Carica questa configurazione',
};
