/**
 * German notices for lost internet and for a simulator that stopped answering.
 */
export const app = {
  offline:
    'Du bist offline. Wetter, Verkehr und Karten werden aktualisiert, sobald du wieder verbunden bist.',
  xplaneGone: 'X-Plane antwortet nicht mehr. Corvane verbindet sich neu, sobald es wieder da ist.',
};
