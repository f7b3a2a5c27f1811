/**
 * Spanish labels for expanding, collapsing and clearing the flight panel.
 */
export const flightInfoPanel = {
  expand: 'Desplegar el panel de vuelo',
  collapse: 'Plegar el panel de vuelo',
  clear: 'Quitar el plan de vuelo',
};
