export const procedures = {
  noData: 'Keine Verfahren verfügbar',
  obstacle: 'OBSTACLE',
  copter: 'COPTER',
  rnav: 'RNAV',
};
