/**
 * Chinese texts for a chart laid over the map; opacityValue brings its own percent sign.
 */
export const chartOverlay = {
  title: '地图上的航图',
  heading: '{{icao}} 航图',
  hide: '移除航图',
  loading: '正在加载航图',
  opacity: '不透明度',
  opacityValue: '{{percent}}%',
  errors: {
    network: '无法从 FAA 下载此航图。',
    unavailable: 'FAA 没有本周期的此航图。',
    unplaceable: '此航图无法放置在地图上。',
  },
};
