/**
 * Holds the Italian texts for finding a random flight, all under `random`. Two of them ask for a
 * missing choice first: `needOrigin` for a departure and `chooseNetwork` for a network. `roll` is
 * for the first search and `reroll` for another result, while `noMatch` suggests widening the
 * range or dropping a filter.
 */
export const explorePanel = {
  random: {
    from: 'Da',
    needOrigin: 'Scegli prima una partenza.',
    time: 'Tempo',
    distance: 'Distanza',
    length: 'Durata del volo',
    filters: 'Filtri',
    scope: {
      any: 'Ovunque',
      domestic: 'Nazionale',
      international: 'Internazionale',
    },
    customOnly: 'Solo scenari personalizzati',
    onlineOnly: 'Solo aeroporti online',
    chooseNetwork: 'Scegli prima una rete',
    weather: 'Meteo a destinazione',
    roll: 'Trova un volo',
    reroll: 'Un altro',
    noMatch: 'Nessun aeroporto corrisponde. Allarga l’intervallo o togli un filtro.',
    useAsArrival: 'Usa come arrivo',
  },
};
