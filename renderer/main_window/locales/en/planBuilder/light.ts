/**
 * English text for planning a flight around daylight. The scrub label appends "Z", so {{time}} has
 * to be in UTC: "14:30Z Day".
 */
export const light = {
  takeoff: 'Takeoff',
  now: 'Now',
  tomorrow: 'Tomorrow',
  planFor: 'Plan for',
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
    dawnArrival: 'Sunrise landing',
    duskArrival: 'Sunset landing',
  },
} as const;
