/**
 * Chinese texts for finding a random flight: the filters, the hints while an origin or network has
 * yet to be chosen, and the result.
 */
export const explorePanel = {
  random: {
    from: '出发地',
    needOrigin: '请先选择出发机场。',
    time: '时间',
    distance: '距离',
    length: '航程长短',
    filters: '筛选',
    scope: {
      any: '任何地方',
      domestic: '国内',
      international: '国际',
    },
    customOnly: '仅自定义地景',
    onlineOnly: '仅在线机场',
    chooseNetwork: '请先选择网络',
    weather: '目的地天气',
    roll: '找一次飞行',
    reroll: '换一个',
    noMatch: '没有符合条件的机场。请扩大范围或去掉一个筛选条件。',
    useAsArrival: '用作到达机场',
  },
};
