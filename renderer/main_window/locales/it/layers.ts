/**
 * Italian map layer labels, with separate messages for a base map style that is refused and one
 * that fails to load.
 */
export const layers = {
  baseMapRefused: 'Questo stile di mappa non si può mostrare',
  baseMapMissing: 'La mappa di base non si carica. Tutto il resto sulla mappa funziona.',
  navigation: {
    airspaces: 'Spazi aerei',
  },
  items: {
    navaids: 'Radioassistenze (VOR/NDB/DME)',
    ils: 'ILS',
  },
};
