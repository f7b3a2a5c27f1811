/**
 * Map layer names and two base map failures: a style that can't be shown, and a map that fails to
 * load while other layers keep working.
 */
export const layers = {
  baseMapRefused: "This map style can't be shown, matey",
  baseMapMissing: "The base map can't be loaded. All else on the map be workin'.",
  navigation: {
    airspaces: 'Airspaces',
  },
  items: {
    navaids: 'Navaids (VOR/NDB/DME)',
    ils: 'ILS',
  },
};
