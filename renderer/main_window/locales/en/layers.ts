export const layers = {
  navigation: {
    airspaces: 'Airspaces',
  },
  items: {
    navaids: 'Navaids (VOR/NDB/DME)',
    ils: 'ILS',
  },
} as const;
