/**
 * Labels for the unit settings. `coordinateFormats` and `courseModes` hold the choices for the
 * `coordinates` and `course` labels beside them, so a new choice needs an entry in the matching
 * branch.
 */
export const units = {
  description: "Choose how distance, altitude, speed an' the like be shown.",
  measurements: 'Measurements',
  distance: 'Distance',
  altitude: 'Altitude',
  length: "Runway an' berth length",
  speed: 'Speed',
  verticalSpeed: 'Vertical speed',
  weight: 'Weight',
  navigation: 'Navigation',
  coordinates: 'Coordinates',
  coordinateFormats: {
    decimal: 'Decimal degrees',
    dms: 'Degrees, minutes, seconds',
    dm: 'Degrees, decimal minutes',
  },
  course: 'Course',
  courseModes: {
    magnetic: 'Magnetic',
    true: 'True',
    both: 'Both',
  },
};
