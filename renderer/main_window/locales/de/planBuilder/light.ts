/**
 * German texts for planning a flight around daylight. In scrubLabel the Z is part of the text, so
 * time is passed without it: 1430 with "Nacht" reads "1430Z Nacht".
 */
export const light = {
  takeoff: 'Start',
  now: 'Jetzt',
  tomorrow: 'Morgen',
  planFor: 'Planen für',
  scrubLabel: '{{time}}Z {{phase}}',
  phase: {
    day: 'Tag',
    twilight: 'Dämmerung',
    night: 'Nacht',
  },
  goal: {
    daylight: 'Tageslicht',
    night: 'Nacht',
    dawnDeparture: 'Start bei Sonnenaufgang',
    duskDeparture: 'Start bei Sonnenuntergang',
    dawnArrival: 'Landung bei Sonnenaufgang',
    duskArrival: 'Landung bei Sonnenuntergang',
  },
};
