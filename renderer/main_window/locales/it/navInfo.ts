/**
 * Italian field labels for navigation aid and waypoint details, with noPlane as the text for an
 * absent aircraft position.
 */
export const navInfo = {
  waypoint: 'Waypoint',
  frequency: 'Frequenza',
  ident: 'Identificativo',
  runway: 'Pista',
  course: 'Rotta (CRS)',
  altitude: 'Altitudine prevista',
  elevation: 'Elevazione',
  bearing: 'Rilevamento',
  radial: 'Radiale',
  distance: 'Distanza',
  noPlane: 'Posizione dell’aereo assente',
};
