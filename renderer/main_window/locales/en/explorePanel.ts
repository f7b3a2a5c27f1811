/**
 * English text for finding a random flight from a chosen departure, narrowed by time, distance,
 * scope, scenery, network and weather. Two of the texts are prompts for a choice that has to come
 * first: the departure and the online network.
 */
export const explorePanel = {
  random: {
    from: 'From',
    needOrigin: 'Pick a departure first.',
    time: 'Time',
    distance: 'Distance',
    length: 'Flight length',
    filters: 'Filters',
    scope: {
      any: 'Anywhere',
      domestic: 'Domestic',
      international: 'International',
    },
    customOnly: 'Custom scenery only',
    onlineOnly: 'Online airports only',
    chooseNetwork: 'Choose a network first',
    weather: 'Destination weather',
    roll: 'Find a flight',
    reroll: 'Reroll',
    noMatch: 'No airports match. Widen the range or drop a filter.',
    useAsArrival: 'Use as arrival',
  },
} as const;
