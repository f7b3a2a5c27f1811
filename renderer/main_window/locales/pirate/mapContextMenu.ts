/**
 * Entries of the map's context menu, covering start position, coordinates and measuring.
 * `elevation` and `measureTotal` add no unit, so `{{value}}` has to arrive already formatted with
 * one.
 */
export const mapContextMenu = {
  elevation: 'Elevation {{value}}',
  startHere: 'Drop anchor here',
  copyCoordinates: 'Copy coordinates',
  copyForIns: 'Copy fer INS',
  coordinatesCopied: 'Coordinates copied',
  measureFromHere: 'Measure from here',
  removePoint: 'Remove point',
  clearMeasurement: 'Clear measurement',
  measureTotal: 'Total {{value}}',
  centerHere: 'Center the map here',
};
