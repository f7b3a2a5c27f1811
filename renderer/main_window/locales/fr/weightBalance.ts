/**
 * Labels the weight and fuel display in French. The text adds the percent sign but no unit of
 * weight, so `pct` must be on a scale of 0 to 100 and `weight` must bring its unit: 50 and "5 000
 * kg" give "50 % (5 000 kg)". `tankValue` and `overallFuelValue` read the same but can be worded
 * apart.
 */
export const weightBalance = {
  title: 'Masse et carburant',
  empty: 'À vide',
  fuel: 'Carburant',
  payload: 'Charge',
  total: 'Total',
  max: 'Max.',
  over: '{{amount}} de trop',
  allTanks: 'Tous les réservoirs',
  tankValue: '{{pct}} % ({{weight}})',
  overallFuelValue: '{{pct}} % ({{weight}})',
  done: 'Terminé',
};
