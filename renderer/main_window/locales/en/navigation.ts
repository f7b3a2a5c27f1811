/**
 * English labels for the map's compass, aircraft tracking and credits.
 */
export const navigation = {
  compass: 'Compass heading',
  trackAircraft: 'Track aircraft',
  faceNorth: 'Drag to rotate the map, click to face north',
  map: 'Map',
  credits: "Show or hide the map's credits",
} as const;
