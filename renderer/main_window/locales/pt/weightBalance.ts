/**
 * Weight and fuel labels. Pass pct as a whole percentage and weight with its unit: "50% (3000
 * kg)".
 */
export const weightBalance = {
  title: 'Peso e combustível',
  empty: 'Vazio',
  fuel: 'Combustível',
  payload: 'Carga paga',
  total: 'Total',
  max: 'Máx.',
  over: '{{amount}} a mais',
  allTanks: 'Todos os tanques',
  tankValue: '{{pct}}% ({{weight}})',
  overallFuelValue: '{{pct}}% ({{weight}})',
  done: 'Pronto',
};
