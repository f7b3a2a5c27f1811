/**
 * Spanish labels for instrument procedures; the helicopter label is abbreviated with a full stop.
 */
export const procedures = {
  noData: 'No hay procedimientos',
  obstacle: 'OBSTÁCULO',
  copter: 'HELICÓPT.',
  rnav: 'RNAV',
};
