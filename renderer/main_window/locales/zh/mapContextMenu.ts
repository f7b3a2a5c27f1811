/**
 * Chinese texts for the map's context menu; elevation and total take values already formatted with
 * their unit.
 */
export const mapContextMenu = {
  elevation: '标高 {{value}}',
  startHere: '从这里开始',
  copyCoordinates: '复制坐标',
  copyForIns: '复制用于 INS',
  coordinatesCopied: '坐标已复制',
  measureFromHere: '从这里测量',
  removePoint: '移除测量点',
  clearMeasurement: '清除测量',
  measureTotal: '合计 {{value}}',
  centerHere: '将地图居中到这里',
};
