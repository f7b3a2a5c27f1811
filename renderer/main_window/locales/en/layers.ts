/**
 * English names for map layers, and messages for a base map that is refused or can't be loaded.
 */
export const layers = {
  baseMapRefused: "This map style can't be shown",
  baseMapMissing: "The base map can't be loaded. Everything else on the map works.",
  navigation: {
    airspaces: 'Airspaces',
  },
  items: {
    navaids: 'Navaids (VOR/NDB/DME)',
    ils: 'ILS',
  },
} as const;
