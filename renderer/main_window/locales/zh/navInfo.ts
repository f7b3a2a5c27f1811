/**
 * Chinese labels for the details of a navaid or waypoint.
 */
export const navInfo = {
  waypoint: '航路点',
  frequency: '频率',
  ident: '识别码',
  runway: '跑道',
  course: '航道',
  altitude: '计划高度',
  elevation: '标高',
  bearing: '方位',
  radial: '径向线',
  distance: '距离',
  noPlane: '没有飞机位置',
};
