/**
 * Field labels for a selected navigation aid or waypoint. noPlane stands in where bearing or
 * distance would need an aircraft position.
 */
export const navInfo = {
  waypoint: 'Waypoint',
  frequency: 'Frequência',
  ident: 'Identificação',
  runway: 'Pista',
  course: 'Curso',
  altitude: 'Altitude prevista',
  elevation: 'Elevação',
  bearing: 'Marcação',
  radial: 'Radial',
  distance: 'Distância',
  noPlane: 'Sem posição do avião',
};
