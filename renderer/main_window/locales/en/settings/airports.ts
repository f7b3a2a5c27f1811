/**
 * English text for the airport settings: the home airport, opening it on startup, and the
 * favorites list. A favorite may be absent from the current AIRAC data and has its own label for
 * that.
 */
export const airports = {
  description: 'Manage your favorite airports and home base.',
  startup: 'Startup',
  autoNav: {
    label: 'Open home airport on startup',
    description: 'Open your home airport when Corvane starts.',
  },
  favorites: {
    title: 'Favorites',
    description: 'Star an airport in its panel to add it. Home comes first.',
    empty: 'No favorite airports yet: select the star in any airport panel to add one.',
    notInAirac: 'Not in current AIRAC',
  },
  actions: {
    setHome: 'Set as home airport',
    clearHome: 'Clear home airport',
    remove: 'Remove',
  },
} as const;
