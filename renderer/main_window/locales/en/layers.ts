export const layers = {
  baseMapRefused: "This map style can't be shown",
  navigation: {
    airspaces: 'Airspaces',
  },
  items: {
    navaids: 'Navaids (VOR/NDB/DME)',
    ils: 'ILS',
  },
} as const;
