/**
 * Provides the Italian texts for requests that reach the app from outside, such as a link that
 * loads a flight plan. `importConfirm` names the host so that the user can judge the source before
 * the download. The texts in `planFaults` start with a small letter and have no full stop, so they
 * fit as the `reason` after a colon: "Impossibile caricare volo.fms: non è leggibile". Keep that
 * form when adding one.
 */
export const appActions = {
  airportNotFound: '{{icao}} non è nel tuo elenco di aeroporti',
  aircraftNotFound: 'Nessun aereo installato corrisponde a «{{name}}»',
  newStartNeeded: 'Per usare {{flags}}, chiudi prima Corvane e riaprilo',
  importConfirm: {
    title: 'Scaricare il piano di volo?',
    description:
      'Un link vuole caricare un piano di volo da {{host}}. Continua solo se ti fidi di chi ti ha dato il link.',
    download: 'Scarica',
    cancel: 'Annulla',
  },
  importDone: 'Caricato: {{fileName}}',
  importFailed: 'Impossibile caricare il piano di volo da {{host}}: {{reason}}',
  importFileFailed: 'Impossibile caricare {{fileName}}: {{reason}}',
  planFaults: {
    noPlan: 'non è un piano di volo di X-Plane (.fms)',
    noAirports: 'manca l’aeroporto di partenza o di arrivo',
    tooLarge: 'è troppo grande per essere un piano di volo',
    unreadable: 'non è leggibile',
  },
};
