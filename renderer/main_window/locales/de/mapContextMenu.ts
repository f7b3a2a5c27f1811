/**
 * German entries for the map's context menu: starting a flight at the point, copying its
 * coordinates, measuring and centring. Values arrive already formatted with their unit.
 */
export const mapContextMenu = {
  elevation: 'Geländehöhe {{value}}',
  startHere: 'Hier beginnen',
  copyCoordinates: 'Koordinaten kopieren',
  copyForIns: 'Für INS kopieren',
  coordinatesCopied: 'Koordinaten kopiert',
  measureFromHere: 'Ab hier messen',
  removePoint: 'Punkt entfernen',
  clearMeasurement: 'Messung löschen',
  measureTotal: 'Gesamt {{value}}',
  centerHere: 'Karte hier zentrieren',
};
