/**
 * Chinese texts for an update's two stages: ready to download, then ready to install on restart.
 */
export const update = {
  available: {
    title: '有可用更新',
    description: 'Corvane {{version}} 可以下载',
    download: '下载',
    dismiss: '稍后',
  },
  ready: {
    title: '更新已就绪',
    description: 'Corvane {{version}} 将在重启时安装',
    restart: '立即重启',
    dismiss: '稍后',
  },
};
