/**
 * Chinese texts for the list of recent flights; emptyHint names its limit of 10 in words.
 */
export const logbook = {
  clearAll: '全部清除',
  empty: '没有最近的飞行',
  emptyHint: '启动后，最近 10 次飞行会显示在这里',
  shareHint: '飞行遇到问题？点击复制图标，即可在 Discord 上把详情发给开发者。',
  timeLive: '实时',
  coldAndDark: '冷舱',
  ready: '就绪',
  copyJson: '复制启动 JSON',
  copyJsonToast: '启动 JSON 已复制。如果这次飞行有问题，请将它粘贴到 Discord。',
  restore: '加载此设置',
};
