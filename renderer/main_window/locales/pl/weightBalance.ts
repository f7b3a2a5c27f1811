/**
 * Polish labels for the weight and fuel editor. The over template adds the plus sign, so the
 * amount must come unsigned but with its unit.
 */
export const weightBalance = {
  title: 'Masa i paliwo',
  empty: 'Pusty',
  fuel: 'Paliwo',
  payload: 'Ładunek',
  total: 'Razem',
  max: 'Maks.',
  over: '+{{amount}} za dużo',
  allTanks: 'Wszystkie zbiorniki',
  tankValue: '{{pct}}% ({{weight}})',
  overallFuelValue: '{{pct}}% ({{weight}})',
  done: 'Gotowe',
};
