/**
 * Explains in Italian that part or all of the interface has failed. `sectionFailed` names a single
 * part, while `reloadApp` concerns the whole program. `noWebgl` has its own long text because the
 * cause lies in the graphics setup, where the advice is to restart the app and then the computer.
 */
export const errorBoundary = {
  description: 'Si è verificato un errore imprevisto. Puoi riprovare o ricaricare l’applicazione.',
  errorDetails: 'Dettagli dell’errore',
  reloadApp: 'Ricarica l’app',
  noWebgl:
    'La mappa ha bisogno dell’accelerazione grafica e non l’ha ottenuta. Di solito dipende da una sessione di Desktop remoto, dall’accelerazione hardware disattivata per Corvane o da un driver grafico che non si è avviato. Riavvia Corvane; se succede ancora, riavvia il PC.',
  sectionFailed: 'Caricamento non riuscito: {{name}}',
  retry: 'Riprova',
};
