/**
 * Chinese texts for the choice of units. The coordinate formats write 47.5° as 47.5°, as 47°30′00″
 * or as 47°30.0′.
 */
export const units = {
  description: '选择距离、高度、速度等数值的显示单位。',
  measurements: '计量',
  distance: '距离',
  altitude: '高度',
  length: '跑道和停机位长度',
  speed: '速度',
  verticalSpeed: '升降率',
  weight: '重量',
  navigation: '导航',
  coordinates: '坐标',
  coordinateFormats: {
    decimal: '十进制度',
    dms: '度、分、秒',
    dm: '度、十进制分',
  },
  course: '航道',
  courseModes: {
    magnetic: '磁方位',
    true: '真方位',
    both: '两者',
  },
};
