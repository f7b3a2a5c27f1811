/**
 * German labels for the map's own controls; faceNorth explains both dragging and clicking the
 * compass.
 */
export const navigation = {
  compass: 'Kompassrichtung',
  trackAircraft: 'Flugzeug verfolgen',
  faceNorth: 'Ziehen dreht die Karte, Klicken richtet sie nach Norden',
  map: 'Karte',
  credits: 'Quellenangaben der Karte ein- oder ausblenden',
};
