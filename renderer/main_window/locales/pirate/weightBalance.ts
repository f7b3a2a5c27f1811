/**
 * Labels for the weight and fuel dialog. `tankValue` and `overallFuelValue` have the same text
 * under separate keys, and `{{pct}}` comes without its percent sign.
 */
export const weightBalance = {
  title: 'Weight & Fuel',
  empty: 'Bare hull',
  fuel: 'Fuel',
  payload: 'Plunder',
  total: 'Total',
  max: 'Max',
  over: '+{{amount}} over',
  allTanks: 'All Tanks',
  tankValue: '{{pct}}% ({{weight}})',
  overallFuelValue: '{{pct}}% ({{weight}})',
  done: 'Done',
};
