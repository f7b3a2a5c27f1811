/**
 * German weight and fuel labels. Weights arrive with their unit already in the value, while the
 * percent sign is added here.
 */
export const weightBalance = {
  title: 'Gewicht & Kraftstoff',
  empty: 'Leer',
  fuel: 'Kraftstoff',
  payload: 'Nutzlast',
  total: 'Gesamt',
  max: 'Max.',
  over: '{{amount}} zu viel',
  allTanks: 'Alle Tanks',
  tankValue: '{{pct}} % ({{weight}})',
  overallFuelValue: '{{pct}} % ({{weight}})',
  done: 'Fertig',
};
