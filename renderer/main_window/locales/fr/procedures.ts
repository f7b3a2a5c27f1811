/**
 * French text for the procedures list; the capitalised entries are short tags, and noData covers
 * an empty list.
 */
export const procedures = {
  noData: 'Aucune procédure disponible',
  obstacle: 'OBSTACLE',
  copter: 'HÉLICO',
  rnav: 'RNAV',
};
