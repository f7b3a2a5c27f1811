/**
 * Chinese texts for failures: a section named by the caller, the whole app, or missing graphics
 * acceleration.
 */
export const errorBoundary = {
  description: '发生意外错误。你可以重试或重新加载应用。',
  errorDetails: '错误详情',
  reloadApp: '重新加载',
  noWebgl:
    '地图需要硬件图形加速，但未能获得。通常是因为使用了远程桌面、Corvane 的硬件加速被关闭，或显卡驱动启动失败。请重新启动 Corvane；如果仍然出现，请重启电脑。',
  sectionFailed: '{{name}} 加载失败',
  retry: '重试',
};
