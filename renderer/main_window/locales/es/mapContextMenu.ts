/**
 * Spanish labels for the map's context menu: copying coordinates, placing a free start position,
 * centring, and measuring distances. Elevation and total take a value that must already include
 * its unit.
 */
export const mapContextMenu = {
  elevation: 'Elevación {{value}}',
  startHere: 'Posición libre aquí',
  copyCoordinates: 'Copiar coordenadas',
  copyForIns: 'Copiar para INS',
  coordinatesCopied: 'Coordenadas copiadas',
  measureFromHere: 'Medir desde aquí',
  removePoint: 'Quitar punto',
  clearMeasurement: 'Borrar medición',
  measureTotal: 'Total {{value}}',
  centerHere: 'Centrar el mapa aquí',
};
