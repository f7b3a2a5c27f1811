/**
 * German labels for choosing units, coordinate format and course reference. Length is separate
 * from distance because it covers runways and parking positions. "Missweisend" is magnetic and
 * "rechtweisend" true, the usual German aviation terms.
 */
export const units = {
  description: 'Wähle, wie Entfernung, Höhe, Geschwindigkeit und andere Werte erscheinen.',
  measurements: 'Messwerte',
  distance: 'Entfernung',
  altitude: 'Höhe',
  length: 'Länge von Pisten und Parkpositionen',
  speed: 'Geschwindigkeit',
  verticalSpeed: 'Steig-/Sinkrate',
  weight: 'Gewicht',
  navigation: 'Navigation',
  coordinates: 'Koordinaten',
  coordinateFormats: {
    decimal: 'Dezimalgrad',
    dms: 'Grad, Minuten, Sekunden',
    dm: 'Grad, Dezimalminuten',
  },
  course: 'Kurs',
  courseModes: {
    magnetic: 'Missweisend',
    true: 'Rechtweisend',
    both: 'Beide',
  },
};
