/**
 * Names the measurements and the ways to show coordinates and courses, in French. The three
 * coordinate formats write one angle differently: 48.5125 degrees is 48° 30′ 45″ in `dms` and 48°
 * 30.75′ in `dm`. In `courseModes`, `true` is a plain key meaning true north, not a boolean.
 */
export const units = {
  description: 'Choisissez l’affichage des distances, altitudes, vitesses et autres mesures.',
  measurements: 'Mesures',
  distance: 'Distance',
  altitude: 'Altitude',
  length: 'Longueur des pistes et postes',
  speed: 'Vitesse',
  verticalSpeed: 'Vitesse verticale',
  weight: 'Masse',
  navigation: 'Navigation',
  coordinates: 'Coordonnées',
  coordinateFormats: {
    decimal: 'Degrés décimaux',
    dms: 'Degrés, minutes, secondes',
    dm: 'Degrés, minutes décimales',
  },
  course: 'Route et cap',
  courseModes: {
    magnetic: 'Magnétique',
    true: 'Vraie',
    both: 'Les deux',
  },
};
