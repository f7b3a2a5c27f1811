/**
 * Spanish labels for the weight and fuel editor. The percent sign is in the text but the weight
 * unit is not, so weight must arrive already formatted: 50 and "900 kg" give "50 % (900 kg)".
 */
export const weightBalance = {
  title: 'Peso y combustible',
  empty: 'En vacío',
  fuel: 'Combustible',
  payload: 'Carga',
  total: 'Total',
  max: 'Máx.',
  over: '{{amount}} de más',
  allTanks: 'Todos los depósitos',
  tankValue: '{{pct}} % ({{weight}})',
  overallFuelValue: '{{pct}} % ({{weight}})',
  done: 'Listo',
};
