/**
 * Map layer names, plus two base map faults: a refused style and a map that failed to load.
 */
export const layers = {
  baseMapRefused: 'Este estilo de mapa não pode ser exibido',
  baseMapMissing: 'O mapa de base não pode ser carregado. Todo o resto do mapa funciona.',
  navigation: {
    airspaces: 'Espaços aéreos',
  },
  items: {
    navaids: 'Auxílios-rádio (VOR/NDB/DME)',
    ils: 'ILS',
  },
};
