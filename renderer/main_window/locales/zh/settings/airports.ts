/**
 * Chinese texts for the settings of favourite and home airports, including a favourite that the
 * current AIRAC does not have.
 */
export const airports = {
  description: '管理收藏的机场和基地机场。',
  startup: '启动',
  autoNav: {
    label: '启动时打开基地机场',
    description: 'Corvane 启动时打开你的基地机场。',
  },
  favorites: {
    title: '收藏',
    description: '在机场面板中点亮星标即可添加。基地机场排在最前。',
    empty: '还没有收藏机场：在任意机场面板中点亮星标即可添加。',
    notInAirac: '当前 AIRAC 中没有',
  },
  actions: {
    setHome: '设为基地机场',
    clearHome: '取消基地机场',
    remove: '移除',
  },
};
