export const navigation = {
  compass: 'Compass heading',
  trackAircraft: 'Track yer aircraft',
  faceNorth: 'Drag to spin the chart, click to face north',
};
