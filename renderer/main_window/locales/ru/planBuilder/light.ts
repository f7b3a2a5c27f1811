/**
 * Russian texts for choosing a takeoff time by daylight; scrubLabel with 1830 and "Сумерки" gives
 * "1830Z Сумерки", the Z marking UTC.
 */
export const light = {
  takeoff: 'Взлёт',
  now: 'Сейчас',
  tomorrow: 'Завтра',
  planFor: 'Подобрать время',
  scrubLabel: '{{time}}Z {{phase}}',
  phase: {
    day: 'День',
    twilight: 'Сумерки',
    night: 'Ночь',
  },
  goal: {
    daylight: 'Днём',
    night: 'Ночью',
    dawnDeparture: 'Взлёт на рассвете',
    duskDeparture: 'Взлёт на закате',
    dawnArrival: 'Посадка на рассвете',
    duskArrival: 'Посадка на закате',
  },
};
