/**
 * Chinese texts for weight and fuel; the tank texts add the percent sign, but expect a weight with
 * its unit.
 */
export const weightBalance = {
  title: '重量与燃油',
  empty: '空重',
  fuel: '燃油',
  payload: '业载',
  total: '合计',
  max: '最大',
  over: '超出 {{amount}}',
  allTanks: '所有油箱',
  tankValue: '{{pct}}%（{{weight}}）',
  overallFuelValue: '{{pct}}%（{{weight}}）',
  done: '完成',
};
