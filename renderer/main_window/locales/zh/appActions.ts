/**
 * Chinese texts for opening flight plans from links or files. The planFaults entries have no
 * closing mark because they follow the colon before {{reason}}, as in "无法加载 a.fms：无法读取"; 它 in them
 * refers to the file.
 */
export const appActions = {
  airportNotFound: '你的机场列表中没有 {{icao}}',
  aircraftNotFound: '已安装的飞机中没有与“{{name}}”匹配的',
  newStartNeeded: '要使用 {{flags}}，请先退出 Corvane，再重新启动',
  importConfirm: {
    title: '下载飞行计划？',
    description: '有链接要从 {{host}} 加载飞行计划。请仅在信任链接来源时继续。',
    download: '下载',
    cancel: '取消',
  },
  importDone: '已加载 {{fileName}}',
  importFailed: '无法从 {{host}} 加载飞行计划：{{reason}}',
  importFileFailed: '无法加载 {{fileName}}：{{reason}}',
  planFaults: {
    noPlan: '它不是 X-Plane 飞行计划（.fms）',
    noAirports: '其中没有出发机场或到达机场',
    tooLarge: '它太大，不像是飞行计划',
    unreadable: '无法读取',
  },
};
