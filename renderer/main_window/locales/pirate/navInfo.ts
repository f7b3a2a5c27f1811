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
  noPlane: 'Yer aircraft be off the map',
};
