/**
 * English labels for the map's context menu, including distance measuring. Elevation and total
 * show {{value}} as it comes, so it must already carry its unit.
 */
export const mapContextMenu = {
  elevation: 'Elevation {{value}}',
  startHere: 'Start anywhere here',
  copyCoordinates: 'Copy coordinates',
  copyForIns: 'Copy for INS',
  coordinatesCopied: 'Coordinates copied',
  measureFromHere: 'Measure from here',
  removePoint: 'Remove point',
  clearMeasurement: 'Clear measurement',
  measureTotal: 'Total {{value}}',
  centerHere: 'Center map here',
} as const;
