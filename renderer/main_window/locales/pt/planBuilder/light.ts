/**
 * Text for choosing a takeoff time by daylight. scrubLabel appends Z, so the time must be UTC:
 * 18:30 at night reads "18:30Z Noite".
 */
export const light = {
  takeoff: 'Decolagem',
  now: 'Agora',
  tomorrow: 'Amanhã',
  planFor: 'Planejar para',
  scrubLabel: '{{time}}Z {{phase}}',
  phase: {
    day: 'Dia',
    twilight: 'Crepúsculo',
    night: 'Noite',
  },
  goal: {
    daylight: 'Luz do dia',
    night: 'Noite',
    dawnDeparture: 'Decolagem ao nascer do sol',
    duskDeparture: 'Decolagem ao pôr do sol',
    dawnArrival: 'Pouso ao nascer do sol',
    duskArrival: 'Pouso ao pôr do sol',
  },
};
