/**
 * French settings text for favourite airports and the home airport. clearHome only takes away home
 * status, which is why it is worded apart from remove. The favourites description says the home
 * airport comes first, so it depends on that order, and notInAirac marks a favourite absent from
 * the current data cycle.
 */
export const airports = {
  description: 'Gérez vos aéroports favoris et votre aéroport d’attache.',
  startup: 'Au démarrage',
  autoNav: {
    label: 'Ouvrir l’aéroport d’attache au démarrage',
    description: 'Ouvre votre aéroport d’attache quand Corvane démarre.',
  },
  favorites: {
    title: 'Favoris',
    description:
      'L’étoile du panneau d’un aéroport l’ajoute ici. L’aéroport d’attache vient en premier.',
    empty:
      'Pas encore d’aéroport favori : cliquez sur l’étoile du panneau d’un aéroport pour en ajouter un.',
    notInAirac: 'Absent de l’AIRAC actuel',
  },
  actions: {
    setHome: 'Définir comme aéroport d’attache',
    clearHome: 'Ne plus en faire l’aéroport d’attache',
    remove: 'Retirer',
  },
};
