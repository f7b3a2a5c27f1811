/**
 * Chinese labels for filtering airports by kind, surface, country, custom scenery and procedures.
 */
export const airportFilters = {
  title: '机场',
  land: '陆地机场',
  seaplane: '水上机场',
  heliport: '直升机场',
  paved: '铺装',
  unpaved: '未铺装',
  water: '水面',
  surfaceOther: '其他',
  allCountries: '所有国家',
  customOnly: '仅自定义地景',
  proceduresOnly: '仅有仪表程序的机场',
  reset: '重置筛选',
};
