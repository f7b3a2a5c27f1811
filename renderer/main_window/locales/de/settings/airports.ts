/**
 * German texts for the settings page on favourite airports and the home airport. The empty state
 * explains that favourites are added with the star in the airport window, not here. notInAirac
 * marks a favourite that the current AIRAC data lacks, and the startup option opens the home
 * airport.
 */
export const airports = {
  description: 'Verwalte deine Favoriten und deinen Heimatflughafen.',
  startup: 'Beim Start der App',
  autoNav: {
    label: 'Heimatflughafen öffnen',
    description: 'Öffnet deinen Heimatflughafen, wenn Corvane startet.',
  },
  favorites: {
    title: 'Favoriten',
    description:
      'Der Stern im Flughafenfenster fügt einen Flughafen hinzu. Der Heimatflughafen steht oben.',
    empty:
      'Noch keine Favoriten: Klick in einem Flughafenfenster auf den Stern, um einen hinzuzufügen.',
    notInAirac: 'Nicht im aktuellen AIRAC',
  },
  actions: {
    setHome: 'Als Heimatflughafen festlegen',
    clearHome: 'Heimatflughafen aufheben',
    remove: 'Entfernen',
  },
};
