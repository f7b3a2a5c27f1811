/**
 * Italian text for the airport settings, covering the favourites list, the home airport and
 * opening it at startup. A favourite may be missing from the current AIRAC data, and notInAirac is
 * the text for that case.
 */
export const airports = {
  description: 'Gestisci i tuoi aeroporti preferiti e la tua base.',
  startup: 'Avvio',
  autoNav: {
    label: 'Apri l’aeroporto base all’avvio',
    description: 'Apre il tuo aeroporto base quando Corvane si avvia.',
  },
  favorites: {
    title: 'Preferiti',
    description: 'Usa la stella nel pannello di un aeroporto per aggiungerlo. La base sta in cima.',
    empty:
      'Ancora nessun aeroporto preferito: seleziona la stella nel pannello di un aeroporto per aggiungerlo.',
    notInAirac: 'Assente dall’AIRAC attuale',
  },
  actions: {
    setHome: 'Imposta come aeroporto base',
    clearHome: 'Togli l’aeroporto base',
    remove: 'Rimuovi',
  },
};
