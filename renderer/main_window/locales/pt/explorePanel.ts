/**
 * Text for finding a random flight. needOrigin and chooseNetwork name a choice that has to come
 * first, and noMatch tells the user how to widen a search that came back empty, so an empty result
 * is not a dead end.
 */
export const explorePanel = {
  random: {
    from: 'De',
    needOrigin: 'Escolha antes uma partida.',
    time: 'Tempo',
    distance: 'Distância',
    length: 'Duração do voo',
    filters: 'Filtros',
    scope: {
      any: 'Qualquer lugar',
      domestic: 'Nacional',
      international: 'Internacional',
    },
    customOnly: 'Só cenários personalizados',
    onlineOnly: 'Só aeroportos online',
    chooseNetwork: 'Escolha antes uma rede',
    weather: 'Meteorologia no destino',
    roll: 'Encontrar um voo',
    reroll: 'Outro voo',
    noMatch: 'Nenhum aeroporto corresponde. Amplie a faixa ou remova um filtro.',
    useAsArrival: 'Usar como chegada',
  },
};
