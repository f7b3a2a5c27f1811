/**
 * French text for choosing a flight time by daylight. phase names the light at a given moment,
 * while goal names what the user wants from the flight, so "Jour" and "Nuit" appear in both.
 * scrubLabel adds the Z itself, so time must be UTC without a suffix: "14:30" gives "14:30Z Nuit".
 */
export const light = {
  takeoff: 'Décollage',
  now: 'Maintenant',
  tomorrow: 'Demain',
  planFor: 'Planifier pour',
  scrubLabel: '{{time}}Z {{phase}}',
  phase: {
    day: 'Jour',
    twilight: 'Crépuscule',
    night: 'Nuit',
  },
  goal: {
    daylight: 'Jour',
    night: 'Nuit',
    dawnDeparture: 'Décollage au lever du soleil',
    duskDeparture: 'Décollage au coucher du soleil',
    dawnArrival: 'Atterrissage au lever du soleil',
    duskArrival: 'Atterrissage au coucher du soleil',
  },
};
