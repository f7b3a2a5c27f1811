/**
 * Texts for the settings page on favorite ports and the home port. `empty` sends the reader to the
 * star in a port's panel, and `notInAirac` marks a favorite absent from the current data.
 */
export const airports = {
  description: "Mind yer favorite ports an' yer home port.",
  startup: 'Startup',
  autoNav: {
    label: 'Open home port on startup',
    description: 'Open yer home port when Corvane starts.',
  },
  favorites: {
    title: 'Favorites',
    description: 'Star a port in its panel to add it. Home comes first.',
    empty: "No favorite ports yet: select the star in any port's panel to add one.",
    notInAirac: 'Not in current AIRAC',
  },
  actions: {
    setHome: 'Make it yer home port',
    clearHome: 'Clear the home port',
    remove: 'Remove',
  },
};
