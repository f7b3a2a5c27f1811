/**
 * Italian text for planning a flight by daylight. The Z in scrubLabel is part of the text, so time
 * must be UTC without a suffix: 0630 with Notte gives "0630Z Notte".
 */
export const light = {
  takeoff: 'Decollo',
  now: 'Adesso',
  tomorrow: 'Domani',
  planFor: 'Pianifica per',
  scrubLabel: '{{time}}Z {{phase}}',
  phase: {
    day: 'Giorno',
    twilight: 'Crepuscolo',
    night: 'Notte',
  },
  goal: {
    daylight: 'Luce del giorno',
    night: 'Notte',
    dawnDeparture: 'Decollo all’alba',
    duskDeparture: 'Decollo al tramonto',
    dawnArrival: 'Atterraggio all’alba',
    duskArrival: 'Atterraggio al tramonto',
  },
};
