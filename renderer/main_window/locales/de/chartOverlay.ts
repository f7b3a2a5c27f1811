/**
 * German texts for an FAA chart laid over the map, with its opacity control and load errors. A
 * percent of 40 reads "40 %", with the space German puts before the sign.
 */
export const chartOverlay = {
  title: 'Chart auf der Karte',
  heading: 'Chart {{icao}}',
  hide: 'Chart entfernen',
  loading: 'Chart wird geladen',
  opacity: 'Deckkraft',
  opacityValue: '{{percent}} %',
  errors: {
    network: 'Der Chart konnte nicht von der FAA geladen werden.',
    unavailable: 'Die FAA hat diesen Chart für diesen Zyklus nicht.',
    unplaceable: 'Dieser Chart lässt sich nicht auf die Karte legen.',
  },
};
