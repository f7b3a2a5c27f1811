/**
 * Polish labels for procedure lists; the capitals are part of the texts themselves.
 */
export const procedures = {
  noData: 'Brak procedur',
  obstacle: 'PRZESZKODY',
  copter: 'ŚMIGŁOWCE',
  rnav: 'RNAV',
};
