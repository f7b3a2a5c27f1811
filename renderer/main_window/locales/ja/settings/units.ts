/**
 * Names the display units in Japanese. The coordinate formats write 50.5° as 50.5 (`decimal`),
 * 50°30′00″ (`dms`) or 50°30.0′ (`dm`).
 */
export const units = {
  description: '距離、高度、速度などの表示単位を選択します。',
  measurements: '計測値',
  distance: '距離',
  altitude: '高度',
  length: '滑走路とスポットの長さ',
  speed: '速度',
  verticalSpeed: '昇降率',
  weight: '重量',
  navigation: '航法',
  coordinates: '座標',
  coordinateFormats: {
    decimal: '十進度',
    dms: '度・分・秒',
    dm: '度・十進分',
  },
  course: 'コース',
  courseModes: {
    magnetic: '磁方位',
    true: '真方位',
    both: '両方',
  },
};
