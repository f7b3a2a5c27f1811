/**
 * Polish texts for drawing a random flight from a chosen departure. The two "Najpierw" messages
 * name what has to be chosen first: an origin before a draw and a network before the online
 * filter. When nothing matches, the text asks for a wider range or fewer filters.
 */
export const explorePanel = {
  random: {
    from: 'Skąd',
    needOrigin: 'Najpierw wybierz odlot.',
    time: 'Czas',
    distance: 'Odległość',
    length: 'Długość lotu',
    filters: 'Filtry',
    scope: {
      any: 'Wszędzie',
      domestic: 'Krajowe',
      international: 'Zagraniczne',
    },
    customOnly: 'Tylko z dodatkową scenerią',
    onlineOnly: 'Tylko lotniska online',
    chooseNetwork: 'Najpierw wybierz sieć',
    weather: 'Pogoda u celu',
    roll: 'Znajdź lot',
    reroll: 'Losuj ponownie',
    noMatch: 'Brak pasujących lotnisk. Poszerz zakres albo usuń filtr.',
    useAsArrival: 'Ustaw jako przylot',
  },
};
