export const navigation = {
  compass: 'Proa da bússola',
  trackAircraft: 'Seguir o avião',
  faceNorth: 'Arraste para girar o mapa, clique para orientá-lo ao norte',
};
