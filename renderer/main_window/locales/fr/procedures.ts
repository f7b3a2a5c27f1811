export const procedures = {
  noData: 'Aucune procédure disponible',
  obstacle: 'OBSTACLE',
  copter: 'COPTER',
  rnav: 'RNAV',
};
