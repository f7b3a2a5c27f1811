/**
 * Labels the map's context menu in Japanese; `{{value}}` must bring its unit, since the elevation
 * and total texts add none.
 */
export const mapContextMenu = {
  elevation: '標高{{value}}',
  startHere: 'ここから開始',
  copyCoordinates: '座標をコピー',
  copyForIns: 'INS用にコピー',
  coordinatesCopied: '座標をコピーしました',
  measureFromHere: 'ここから測る',
  removePoint: '地点を外す',
  clearMeasurement: '計測を消去',
  measureTotal: '合計{{value}}',
  centerHere: 'ここを地図の中央にする',
};
