/**
 * Spanish labels for planning a flight around daylight. The scrub label adds the Z itself, so time
 * must be a UTC value without one: 18:30 with the night phase reads "18:30Z Noche".
 */
export const light = {
  takeoff: 'Despegue',
  now: 'Ahora',
  tomorrow: 'Mañana',
  planFor: 'Planificar para',
  scrubLabel: '{{time}}Z {{phase}}',
  phase: {
    day: 'Día',
    twilight: 'Crepúsculo',
    night: 'Noche',
  },
  goal: {
    daylight: 'Luz de día',
    night: 'Noche',
    dawnDeparture: 'Despegue al amanecer',
    duskDeparture: 'Despegue al ocaso',
    dawnArrival: 'Aterrizaje al amanecer',
    duskArrival: 'Aterrizaje al ocaso',
  },
};
