/**
 * French labels for the map's context menu: starting a flight, copying coordinates, measuring and
 * centring. The elevation and total strings contain no unit, so value must arrive with its unit
 * already attached.
 */
export const mapContextMenu = {
  elevation: 'Altitude du terrain {{value}}',
  startHere: 'Commencer ici',
  copyCoordinates: 'Copier les coordonnées',
  copyForIns: 'Copier pour l’INS',
  coordinatesCopied: 'Coordonnées copiées',
  measureFromHere: 'Mesurer à partir d’ici',
  removePoint: 'Retirer le point',
  clearMeasurement: 'Effacer la mesure',
  measureTotal: 'Total {{value}}',
  centerHere: 'Centrer la carte ici',
};
