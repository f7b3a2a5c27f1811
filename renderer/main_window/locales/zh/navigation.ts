/**
 * Chinese texts for the compass, aircraft tracking and map credits.
 */
export const navigation = {
  compass: '罗盘航向',
  trackAircraft: '跟随飞机',
  faceNorth: '拖动可旋转地图，点击使北朝上',
  map: '地图',
  credits: '显示或隐藏地图来源',
};
