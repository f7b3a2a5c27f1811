/**
 * Covers installing, updating and removing airport scenery from the Gateway, in Italian. When
 * another pack already contains the airport, `conflictBody` explains that X-Plane uses the first
 * active pack, so the new one may have no effect, and ends in a question that `installAnyway`
 * answers. The `id` in `installedFrom` is an identifier, not a count, and stays without
 * separators: 98765 gives "invio 98765". `restartHint` matters because a new pack is recognised
 * when X-Plane starts.
 */
export const gateway = {
  updateAvailable: 'Il Gateway ha una versione più recente',
  installedFrom: 'Installato dal Gateway, invio {{id}}',
  credit: 'di {{artist}}, {{date}}',
  install: 'Installa',
  update: 'Aggiorna',
  installing: 'Installazione…',
  remove: 'Rimuovi',
  viewOnGateway: 'Vedi sul Gateway',
  installed: '{{icao}} installato dal Gateway',
  restartHint: 'Avvia X-Plane una volta perché riconosca il nuovo pacchetto.',
  removed: 'Scenario Gateway di {{icao}} rimosso',
  conflictTitle: 'Un altro pacchetto copre già {{icao}}',
  conflictBody:
    '{{pack}} contiene questo aeroporto. X-Plane usa il primo pacchetto attivo: installare dal Gateway potrebbe non cambiare nulla finché non lo disattivi. Installare comunque?',
  installAnyway: 'Installa comunque',
  errors: {
    DOWNLOAD_FAILED: 'Il Gateway non ha risposto. Controlla la connessione e riprova.',
    BAD_PACKAGE: 'Il Gateway ha inviato qualcosa che non è un pacchetto scenario.',
    INSTALL_FAILED: 'Impossibile installare il pacchetto.',
    NOT_INSTALLED: 'Per questo aeroporto non è installato nessun pacchetto del Gateway.',
    INVALID_INPUT: 'Imposta prima la cartella di X-Plane.',
  },
};
