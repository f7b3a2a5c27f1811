/**
 * Italian labels for the map controls; faceNorth explains two gestures, dragging to rotate and
 * clicking for north.
 */
export const navigation = {
  compass: 'Prua della bussola',
  trackAircraft: 'Segui l’aereo',
  faceNorth: 'Trascina per ruotare la mappa, fai clic per orientarla a nord',
  map: 'Mappa',
  credits: 'Mostra o nascondi i crediti della mappa',
};
