/**
 * Polish texts for choosing a departure time by daylight. The scrub label appends Z itself, so the
 * time must be UTC without a suffix: 1430 and the day phase give "1430Z Dzień".
 */
export const light = {
  takeoff: 'Start',
  now: 'Teraz',
  tomorrow: 'Jutro',
  planFor: 'Zaplanuj na',
  scrubLabel: '{{time}}Z {{phase}}',
  phase: {
    day: 'Dzień',
    twilight: 'Półmrok',
    night: 'Noc',
  },
  goal: {
    daylight: 'Za dnia',
    night: 'W nocy',
    dawnDeparture: 'Start o wschodzie',
    duskDeparture: 'Start o zachodzie',
    dawnArrival: 'Lądowanie o wschodzie',
    duskArrival: 'Lądowanie o zachodzie',
  },
};
