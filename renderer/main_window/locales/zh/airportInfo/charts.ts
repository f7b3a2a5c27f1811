/**
 * Chinese texts for FAA charts; expired warns that links from a past AIRAC cycle may no longer
 * open.
 */
export const charts = {
  title: '航图',
  cycle: 'FAA {{cycle}}',
  expired: '此航图列表来自过去的 AIRAC 周期，其中的链接可能已无法打开。',
  groups: {
    airport: '机场',
    departures: '离场',
    arrivals: '进场',
    approaches: '进近',
    minimums: '最低标准',
  },
  showOnMap: '在地图上显示',
  hideFromMap: '从地图上移除',
  openPdf: '在浏览器中打开 PDF',
  simulationOnly: '航图来自 FAA。仅供飞行模拟使用，不得用于真实导航。',
};
