/**
 * German texts for finding a random flight from a chosen departure, narrowed by time, distance,
 * length and filters. Two of them name a missing first step: a departure has to be picked, and a
 * network before filtering by controllers online.
 */
export const explorePanel = {
  random: {
    from: 'Von',
    needOrigin: 'Wähle zuerst einen Abflug.',
    time: 'Zeit',
    distance: 'Entfernung',
    length: 'Länge des Flugs',
    filters: 'Filter',
    scope: {
      any: 'Überall',
      domestic: 'Inland',
      international: 'Ausland',
    },
    customOnly: 'Nur mit eigener Szenerie',
    onlineOnly: 'Nur Flughäfen mit Lotsen online',
    chooseNetwork: 'Wähle zuerst ein Netzwerk',
    weather: 'Wetter am Ziel',
    roll: 'Flug finden',
    reroll: 'Neu würfeln',
    noMatch: 'Kein Flughafen passt. Erweitere den Bereich oder entferne einen Filter.',
    useAsArrival: 'Als Ankunft nehmen',
  },
};
