/**
 * French text for the random flight finder: pick a departure, set a time or distance range and
 * filters, then draw a destination. needOrigin and chooseNetwork name a choice that must come
 * first, and noMatch tells the user how to widen the search when nothing fits.
 */
export const explorePanel = {
  random: {
    from: 'De',
    needOrigin: 'Choisissez d’abord un départ.',
    time: 'Temps',
    distance: 'Distance',
    length: 'Longueur du vol',
    filters: 'Filtres',
    scope: {
      any: 'Partout',
      domestic: 'Intérieur',
      international: 'International',
    },
    customOnly: 'Scènes personnalisées seulement',
    onlineOnly: 'Aéroports en ligne seulement',
    chooseNetwork: 'Choisissez d’abord un réseau',
    weather: 'Météo à destination',
    roll: 'Trouver un vol',
    reroll: 'Autre vol',
    noMatch: 'Aucun aéroport ne correspond. Élargissez la plage ou retirez un filtre.',
    useAsArrival: 'Prendre comme arrivée',
  },
};
