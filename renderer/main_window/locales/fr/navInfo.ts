/**
 * French labels for the details of a navaid or waypoint. Bearing, radial and distance depend on
 * where the aircraft is, and noPlane covers the case where that position is unknown.
 */
export const navInfo = {
  waypoint: 'Point de cheminement',
  frequency: 'Fréquence',
  ident: 'Indicatif',
  runway: 'Piste',
  course: 'Route (CRS)',
  altitude: 'Altitude prévue',
  elevation: 'Altitude du terrain',
  bearing: 'Relèvement',
  radial: 'Radial',
  distance: 'Distance',
  noPlane: 'Position de l’avion inconnue',
};
