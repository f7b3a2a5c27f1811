/**
 * Chinese texts for map layers and for base maps that fail.
 */
export const layers = {
  baseMapRefused: '此地图样式无法显示',
  baseMapMissing: '底图无法加载。地图的其他功能均可正常使用。',
  navigation: {
    airspaces: '空域',
  },
  items: {
    navaids: '导航台（VOR/NDB/DME）',
    ils: 'ILS',
  },
};
