/**
 * Chinese texts for installing, updating and removing airport scenery from the Gateway.
 * conflictBody explains why an installation may change nothing: X-Plane uses the first enabled
 * pack for an airport, so another pack ahead of it wins until disabled.
 */
export const gateway = {
  updateAvailable: 'Gateway 有更新的版本',
  installedFrom: '已从 Gateway 安装，投稿 {{id}}',
  credit: '作者 {{artist}}，{{date}}',
  install: '安装',
  update: '更新',
  installing: '正在安装…',
  remove: '移除',
  viewOnGateway: '在 Gateway 上查看',
  installed: '已从 Gateway 安装 {{icao}}',
  restartHint: '请启动一次 X-Plane，以识别新的地景包。',
  removed: '已移除 {{icao}} 的 Gateway 地景',
  conflictTitle: '已有其他地景包包含 {{icao}}',
  conflictBody:
    '{{pack}} 中包含此机场。X-Plane 使用第一个已启用的地景包，因此在停用它之前，从 Gateway 安装可能不会有任何变化。仍要安装吗？',
  installAnyway: '仍要安装',
  errors: {
    DOWNLOAD_FAILED: 'Gateway 没有响应。请检查网络连接后重试。',
    BAD_PACKAGE: 'Gateway 发来的内容不是地景包。',
    INSTALL_FAILED: '无法安装此地景包。',
    NOT_INSTALLED: '此机场没有安装 Gateway 地景包。',
    INVALID_INPUT: '请先设置 X-Plane 文件夹。',
  },
};
