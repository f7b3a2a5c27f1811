/**
 * Italian entries for the map's context menu. The value in elevation and measureTotal has to
 * arrive with its unit, since neither text adds one.
 */
export const mapContextMenu = {
  elevation: 'Elevazione {{value}}',
  startHere: 'Parti da qui',
  copyCoordinates: 'Copia coordinate',
  copyForIns: 'Copia per l’INS',
  coordinatesCopied: 'Coordinate copiate',
  measureFromHere: 'Misura da qui',
  removePoint: 'Rimuovi punto',
  clearMeasurement: 'Cancella misura',
  measureTotal: 'Totale {{value}}',
  centerHere: 'Centra la mappa qui',
};
