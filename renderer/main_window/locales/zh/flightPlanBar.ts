/**
 * Chinese texts for the flight plan strip and its scrolling.
 */
export const flightPlanBar = {
  clear: '从地图上清除飞行计划',
  cleared: '飞行计划已清除',
  hide: '隐藏飞行计划条',
  show: '显示飞行计划条',
  jumpToDeparture: '跳到出发地',
  jumpToArrival: '跳到到达地',
  scrollBack: '向左滚动',
  scrollForward: '向右滚动',
};
