/**
 * Labels for a random-voyage finder, all under one `random` branch: the origin prompt, the
 * filters, the roll buttons and the empty result. `needOrigin` and `noMatch` cover two different
 * dead ends, no departure chosen versus no port left after filtering.
 */
export const explorePanel = {
  random: {
    from: 'From',
    needOrigin: 'Pick a port to leave first.',
    time: 'Time',
    distance: 'Distance',
    length: 'Voyage length',
    filters: 'Filters',
    scope: {
      any: 'Any sea',
      domestic: 'Home waters',
      international: 'Foreign shores',
    },
    customOnly: 'Custom lands only',
    onlineOnly: 'Staffed ports only',
    chooseNetwork: 'Choose a network first',
    weather: 'Weather at the far port',
    roll: 'Find a voyage',
    reroll: 'Roll again',
    noMatch: 'Nary a port matches. Widen the range or throw a filter overboard.',
    useAsArrival: 'Make it the port ye seek',
  },
};
