/**
 * Chinese texts for choosing a flight's daylight; scrubLabel writes a Z after the time, so it
 * expects UTC.
 */
export const light = {
  takeoff: '起飞',
  now: '现在',
  tomorrow: '明天',
  planFor: '选择时段',
  scrubLabel: '{{time}}Z {{phase}}',
  phase: {
    day: '白天',
    twilight: '晨昏',
    night: '夜间',
  },
  goal: {
    daylight: '白天飞行',
    night: '夜间飞行',
    dawnDeparture: '日出起飞',
    duskDeparture: '日落起飞',
    dawnArrival: '日出着陆',
    duskArrival: '日落着陆',
  },
};
