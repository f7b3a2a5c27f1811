/**
 * Labels for the map controls; `faceNorth` describes two gestures on one control, drag and click.
 */
export const navigation = {
  compass: 'Compass heading',
  trackAircraft: 'Track yer aircraft',
  faceNorth: 'Drag to spin the chart, click to face north',
  map: 'Chart',
  credits: "Show or stow the chart's credits",
};
