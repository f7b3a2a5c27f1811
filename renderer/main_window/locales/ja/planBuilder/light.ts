/**
 * Words the choice of daylight for a flight in Japanese. `scrubLabel` adds the Z itself, so
 * time=0630 gives `0630Z 昼` by day.
 */
export const light = {
  takeoff: '離陸',
  now: '現在',
  tomorrow: '明日',
  planFor: '条件を選択',
  scrubLabel: '{{time}}Z {{phase}}',
  phase: {
    day: '昼',
    twilight: '薄明',
    night: '夜',
  },
  goal: {
    daylight: '日中に飛行',
    night: '夜間に飛行',
    dawnDeparture: '日の出に離陸',
    duskDeparture: '日没に離陸',
    dawnArrival: '日の出に着陸',
    duskArrival: '日没に着陸',
  },
};
