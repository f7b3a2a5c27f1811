/**
 * Labels the details of a navigation point in Japanese; `noPlane` explains a missing aircraft
 * position.
 */
export const navInfo = {
  waypoint: 'ウェイポイント',
  frequency: '周波数',
  ident: '識別符号',
  runway: '滑走路',
  course: 'コース',
  altitude: '計画高度',
  elevation: '標高',
  bearing: '方位',
  radial: 'ラジアル',
  distance: '距離',
  noPlane: '機体の位置がありません',
};
