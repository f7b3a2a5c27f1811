/**
 * Polish labels for the map controls. The faceNorth text describes two gestures: dragging rotates,
 * clicking resets to north.
 */
export const navigation = {
  compass: 'Kurs na kompasie',
  trackAircraft: 'Śledź samolot',
  faceNorth: 'Przeciągnij, aby obrócić mapę, kliknij, aby ustawić ją na północ',
  map: 'Mapa',
  credits: 'Pokaż lub ukryj źródła mapy',
};
