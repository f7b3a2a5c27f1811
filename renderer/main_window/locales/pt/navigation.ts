/**
 * Map control labels; faceNorth describes both gestures, drag and click.
 */
export const navigation = {
  compass: 'Proa da bússola',
  trackAircraft: 'Seguir o avião',
  faceNorth: 'Arraste para girar o mapa, clique para orientá-lo ao norte',
  map: 'Mapa',
  credits: 'Mostrar ou ocultar os créditos do mapa',
};
