/**
 * Japanese labels for filtering airports by type, surface, country, custom scenery and instrument
 * procedures.
 */
export const airportFilters = {
  title: '空港',
  land: '陸上空港',
  seaplane: '水上飛行場',
  heliport: 'ヘリポート',
  paved: '舗装',
  unpaved: '未舗装',
  water: '水面',
  surfaceOther: 'その他',
  allCountries: 'すべての国',
  customOnly: 'カスタムシーナリーのみ',
  proceduresOnly: '計器飛行方式がある空港のみ',
  reset: 'フィルターをリセット',
};
