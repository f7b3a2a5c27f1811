/**
 * German names for map layers, plus separate messages for a refused map style and a base map that
 * failed to load.
 */
export const layers = {
  baseMapRefused: 'Dieser Kartenstil lässt sich nicht anzeigen',
  baseMapMissing: 'Die Grundkarte lässt sich nicht laden. Alles andere auf der Karte funktioniert.',
  navigation: {
    airspaces: 'Lufträume',
  },
  items: {
    navaids: 'Funkfeuer (VOR/NDB/DME)',
    ils: 'ILS',
  },
};
