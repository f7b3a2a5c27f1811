/**
 * English weight and fuel labels. {{pct}} comes without its sign, {{weight}} with its unit: "50%
 * (900 kg)".
 */
export const weightBalance = {
  title: 'Weight & Fuel',
  empty: 'Empty',
  fuel: 'Fuel',
  payload: 'Payload',
  total: 'Total',
  max: 'Max',
  over: '+{{amount}} over',
  allTanks: 'All Tanks',
  tankValue: '{{pct}}% ({{weight}})',
  overallFuelValue: '{{pct}}% ({{weight}})',
  done: 'Done',
} as const;
