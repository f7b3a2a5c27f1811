/**
 * Polish texts for managing favourite airports and the home airport. The empty text has to explain
 * how to add one, since that happens with the star in an airport's panel and not here. A favourite
 * absent from the current AIRAC data has its own label.
 */
export const airports = {
  description: 'Zarządzaj ulubionymi lotniskami i lotniskiem bazowym.',
  startup: 'Przy uruchomieniu',
  autoNav: {
    label: 'Otwieraj lotnisko bazowe',
    description: 'Pokaż lotnisko bazowe po uruchomieniu Corvane.',
  },
  favorites: {
    title: 'Ulubione',
    description: 'Dodasz lotnisko gwiazdką w jego panelu. Bazowe stoi na początku.',
    empty: 'Nie ma jeszcze ulubionych lotnisk: dodasz je gwiazdką w panelu lotniska.',
    notInAirac: 'Brak w obecnym AIRAC',
  },
  actions: {
    setHome: 'Ustaw jako lotnisko bazowe',
    clearHome: 'Usuń lotnisko bazowe',
    remove: 'Usuń',
  },
};
