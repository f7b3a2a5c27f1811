/**
 * French text for the map layers. Two base map failures are kept apart: a style that cannot be
 * displayed, and a background that did not load while the rest of the map still works.
 */
export const layers = {
  baseMapRefused: 'Ce style de carte ne peut pas être affiché',
  baseMapMissing: 'Impossible de charger le fond de carte. Tout le reste de la carte fonctionne.',
  navigation: {
    airspaces: 'Espaces aériens',
  },
  items: {
    navaids: 'Aides radio (VOR/NDB/DME)',
    ils: 'ILS',
  },
};
