/**
 * Field labels for details of a navigation aid or waypoint. `noPlane` is the odd one out, a
 * message for when no aircraft position is known.
 */
export const navInfo = {
  waypoint: 'Waypoint',
  frequency: 'Frequency',
  ident: 'Ident',
  runway: 'Runway',
  course: 'Course',
  altitude: 'Planned altitude',
  elevation: 'Elevation',
  bearing: 'Bearing',
  radial: 'Radial',
  distance: 'Distance',
  noPlane: "No aircraft position, cap'n",
};
