/**
 * Texts for picking a takeoff time by daylight. `scrubLabel` supplies the Z itself, so `{{time}}`
 * must be UTC without a suffix: 14:30 and "Day" give "14:30Z Day".
 */
export const light = {
  takeoff: 'Takeoff',
  now: 'Now',
  tomorrow: 'On the morrow',
  planFor: 'Plan fer',
  scrubLabel: '{{time}}Z {{phase}}',
  phase: {
    day: 'Day',
    twilight: 'Twilight',
    night: 'Night',
  },
  goal: {
    daylight: 'Daylight',
    night: 'Night',
    dawnDeparture: 'Sunrise takeoff',
    duskDeparture: 'Sunset takeoff',
    dawnArrival: 'Sunrise landfall',
    duskArrival: 'Sunset landfall',
  },
};
