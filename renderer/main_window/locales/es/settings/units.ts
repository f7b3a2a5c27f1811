/**
 * Spanish labels for choosing measurement units, coordinate formats and course reference. The
 * length setting covers runways and stands, separate from flight distance, and courses can be
 * shown as magnetic, true or both.
 */
export const units = {
  description: 'Elige cómo se muestran la distancia, la altitud, la velocidad y otras medidas.',
  measurements: 'Medidas',
  distance: 'Distancia',
  altitude: 'Altitud',
  length: 'Longitud de pistas y puestos',
  speed: 'Velocidad',
  verticalSpeed: 'Velocidad vertical',
  weight: 'Peso',
  navigation: 'Navegación',
  coordinates: 'Coordenadas',
  coordinateFormats: {
    decimal: 'Grados decimales',
    dms: 'Grados, minutos, segundos',
    dm: 'Grados, minutos decimales',
  },
  course: 'Curso',
  courseModes: {
    magnetic: 'Magnético',
    true: 'Verdadero',
    both: 'Ambos',
  },
};
