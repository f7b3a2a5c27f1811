export const navigation = {
  compass: 'Kompassrichtung',
  trackAircraft: 'Flugzeug verfolgen',
  faceNorth: 'Ziehen dreht die Karte, Klicken richtet sie nach Norden',
};
