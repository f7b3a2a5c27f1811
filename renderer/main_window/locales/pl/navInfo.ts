/**
 * Polish field names for a navigation point. Course, bearing and radial are different quantities
 * and need separate words; noPlane covers the case without an aircraft position.
 */
export const navInfo = {
  waypoint: 'Punkt trasy',
  frequency: 'Częstotliwość',
  ident: 'Znak',
  runway: 'Pas',
  course: 'Kurs zadany',
  altitude: 'Planowana wysokość',
  elevation: 'Elewacja',
  bearing: 'Namiar',
  radial: 'Radial',
  distance: 'Odległość',
  noPlane: 'Brak pozycji samolotu',
};
