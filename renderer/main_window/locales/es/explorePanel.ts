/**
 * Spanish labels for a random flight finder that narrows destinations by time, distance, scope,
 * scenery, network and weather. Two texts state preconditions: needOrigin asks for a departure
 * first, and chooseNetwork asks for a network first.
 */
export const explorePanel = {
  random: {
    from: 'Desde',
    needOrigin: 'Elige antes una salida.',
    time: 'Tiempo',
    distance: 'Distancia',
    length: 'Duración del vuelo',
    filters: 'Filtros',
    scope: {
      any: 'Cualquiera',
      domestic: 'Nacional',
      international: 'Internacional',
    },
    customOnly: 'Solo escenarios personalizados',
    onlineOnly: 'Solo aeropuertos en línea',
    chooseNetwork: 'Elige antes una red',
    weather: 'Meteorología en destino',
    roll: 'Buscar un vuelo',
    reroll: 'Buscar otro',
    noMatch: 'Ningún aeropuerto coincide. Amplía el margen o quita algún filtro.',
    useAsArrival: 'Usar como llegada',
  },
};
