/**
 * German field labels for details of a navigation point; noPlane covers an unknown aircraft
 * position.
 */
export const navInfo = {
  waypoint: 'Wegpunkt',
  frequency: 'Frequenz',
  ident: 'Kennung',
  runway: 'Piste',
  course: 'Kurs',
  altitude: 'Geplante Höhe',
  elevation: 'Geländehöhe',
  bearing: 'Peilung',
  radial: 'Radial',
  distance: 'Entfernung',
  noPlane: 'Keine Flugzeugposition',
};
