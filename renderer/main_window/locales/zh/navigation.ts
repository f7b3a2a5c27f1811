export const navigation = {
  compass: '罗盘航向',
  trackAircraft: '跟随飞机',
  faceNorth: '拖动可旋转地图，点击使北朝上',
};
