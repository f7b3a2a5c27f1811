export const navigation = {
  compass: 'Compass heading',
  trackAircraft: 'Track aircraft',
  faceNorth: 'Drag to rotate the map, click to face north',
} as const;
