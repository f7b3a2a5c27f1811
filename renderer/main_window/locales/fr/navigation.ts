/**
 * French labels for the map controls. faceNorth describes two gestures on one control: dragging
 * turns the map, clicking returns it to north.
 */
export const navigation = {
  compass: 'Cap au compas',
  trackAircraft: 'Suivre l’avion',
  faceNorth: 'Glisser pour tourner la carte, cliquer pour l’orienter au nord',
  map: 'Carte',
  credits: 'Afficher ou masquer les sources de la carte',
};
