/**
 * Spanish labels for map layers, plus two base map failures: one style that cannot be shown, and a
 * base map that cannot load while the rest of the map still works.
 */
export const layers = {
  baseMapRefused: 'Este estilo de mapa no se puede mostrar',
  baseMapMissing: 'El mapa base no se puede cargar. Todo lo demás del mapa funciona.',
  navigation: {
    airspaces: 'Espacios aéreos',
  },
  items: {
    navaids: 'Radioayudas (VOR/NDB/DME)',
    ils: 'ILS',
  },
};
