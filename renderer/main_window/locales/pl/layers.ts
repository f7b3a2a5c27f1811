/**
 * Polish names for map layers and messages for a base map that cannot be shown or loaded. The
 * missing map message adds that the other map content still works.
 */
export const layers = {
  baseMapRefused: 'Nie można pokazać tego stylu mapy',
  baseMapMissing: 'Nie można wczytać tła mapy. Wszystko inne na mapie działa.',
  navigation: {
    airspaces: 'Przestrzenie powietrzne',
  },
  items: {
    navaids: 'Pomoce nawigacyjne (VOR/NDB/DME)',
    ils: 'ILS',
  },
};
