/**
 * Italian text for weight and fuel. The percent and plus signs are in the strings, so pct is 50
 * rather than 0.5.
 */
export const weightBalance = {
  title: 'Peso e carburante',
  empty: 'A vuoto',
  fuel: 'Carburante',
  payload: 'Carico',
  total: 'Totale',
  max: 'Max',
  over: '+{{amount}} di troppo',
  allTanks: 'Tutti i serbatoi',
  tankValue: '{{pct}}% ({{weight}})',
  overallFuelValue: '{{pct}}% ({{weight}})',
  done: 'Fatto',
};
