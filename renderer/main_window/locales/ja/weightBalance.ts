/**
 * Labels weight and fuel in Japanese; weights need their unit supplied, whereas the percent sign
 * is already there.
 */
export const weightBalance = {
  title: '重量と燃料',
  empty: '空虚重量',
  fuel: '燃料',
  payload: 'ペイロード',
  total: '合計',
  max: '最大',
  over: '{{amount}}超過',
  allTanks: '全タンク',
  tankValue: '{{pct}}%（{{weight}}）',
  overallFuelValue: '{{pct}}%（{{weight}}）',
  done: '完了',
};
