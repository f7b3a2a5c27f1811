/**
 * Labels the map controls in Japanese; `faceNorth` explains both dragging and clicking.
 */
export const navigation = {
  compass: 'コンパスの方位',
  trackAircraft: '自機を追従',
  faceNorth: 'ドラッグで地図を回転、クリックで北を上に',
  map: '地図',
  credits: '地図の出典を表示または非表示',
};
