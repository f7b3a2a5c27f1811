/**
 * Italian text for the unit settings. The keys under coordinateFormats and courseModes name the
 * selectable options, so a new option needs its label here; dms and dm differ in whether seconds
 * or decimal minutes are shown.
 */
export const units = {
  description: 'Scegli come mostrare distanza, altitudine, velocità e altre misure.',
  measurements: 'Misure',
  distance: 'Distanza',
  altitude: 'Altitudine',
  length: 'Lunghezza di piste e piazzole',
  speed: 'Velocità',
  verticalSpeed: 'Velocità verticale',
  weight: 'Peso',
  navigation: 'Navigazione',
  coordinates: 'Coordinate',
  coordinateFormats: {
    decimal: 'Gradi decimali',
    dms: 'Gradi, minuti, secondi',
    dm: 'Gradi, minuti decimali',
  },
  course: 'Rotta',
  courseModes: {
    magnetic: 'Magnetica',
    true: 'Vera',
    both: 'Entrambe',
  },
};
