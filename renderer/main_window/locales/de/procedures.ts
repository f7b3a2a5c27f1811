/**
 * German labels for instrument procedures, with short upper-case tags and an empty state.
 */
export const procedures = {
  noData: 'Keine Verfahren verfügbar',
  obstacle: 'HINDERNIS',
  copter: 'HELI',
  rnav: 'RNAV',
};
