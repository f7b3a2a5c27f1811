/**
 * Settings text for favourite airports and the home airport. The favourites description promises
 * that home is listed first, so the list order has to agree with it. notInAirac marks a favourite
 * absent from the current data cycle, which lets it be shown rather than dropped.
 */
export const airports = {
  description: 'Gerencie seus aeroportos favoritos e sua base.',
  startup: 'Ao abrir',
  autoNav: {
    label: 'Abrir o aeroporto base ao iniciar',
    description: 'Abre seu aeroporto base quando o Corvane inicia.',
  },
  favorites: {
    title: 'Favoritos',
    description:
      'Marque a estrela de um aeroporto no painel dele para adicioná-lo. A base vem primeiro.',
    empty:
      'Ainda não há aeroportos favoritos: marque a estrela no painel de qualquer aeroporto para adicioná-lo.',
    notInAirac: 'Não está no AIRAC atual',
  },
  actions: {
    setHome: 'Definir como aeroporto base',
    clearHome: 'Remover como aeroporto base',
    remove: 'Remover',
  },
};
