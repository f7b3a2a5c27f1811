/**
 * Spanish labels for the map's compass, aircraft tracking and credits; faceNorth explains that
 * dragging rotates and clicking resets to north.
 */
export const navigation = {
  compass: 'Rumbo de la brújula',
  trackAircraft: 'Seguir el avión',
  faceNorth: 'Arrastra para girar el mapa, haz clic para orientarlo al norte',
  map: 'Mapa',
  credits: 'Mostrar u ocultar los créditos del mapa',
};
