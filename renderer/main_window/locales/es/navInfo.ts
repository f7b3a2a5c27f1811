/**
 * Spanish field names for navaid, waypoint and runway details. Marcación and Radial stay separate
 * terms, and noPlane covers a missing aircraft position.
 */
export const navInfo = {
  waypoint: 'Punto de recorrido',
  frequency: 'Frecuencia',
  ident: 'Identificador',
  runway: 'Pista',
  course: 'Curso',
  altitude: 'Altitud prevista',
  elevation: 'Elevación',
  bearing: 'Marcación',
  radial: 'Radial',
  distance: 'Distancia',
  noPlane: 'Sin posición del avión',
};
