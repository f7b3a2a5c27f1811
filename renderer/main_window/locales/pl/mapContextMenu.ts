/**
 * Polish entries for the map's context menu, covering coordinates, measuring and the start
 * position. Elevation and total take one value slot, so the unit must come with the value.
 */
export const mapContextMenu = {
  elevation: 'Elewacja {{value}}',
  startHere: 'Zacznij tutaj',
  copyCoordinates: 'Kopiuj współrzędne',
  copyForIns: 'Kopiuj dla INS',
  coordinatesCopied: 'Skopiowano współrzędne',
  measureFromHere: 'Mierz stąd',
  removePoint: 'Usuń punkt',
  clearMeasurement: 'Usuń pomiar',
  measureTotal: 'Razem {{value}}',
  centerHere: 'Wyśrodkuj mapę tutaj',
};
