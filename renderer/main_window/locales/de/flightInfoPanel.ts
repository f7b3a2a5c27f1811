/**
 * German labels for expanding, collapsing and clearing the flight overview.
 */
export const flightInfoPanel = {
  expand: 'Flugübersicht ausklappen',
  collapse: 'Flugübersicht einklappen',
  clear: 'Flugplan löschen',
};
