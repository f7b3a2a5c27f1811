/**
 * Labels for choosing display units. The keys under coordinateFormats and courseModes name the
 * options, so they stay in English; dms shows whole minutes plus seconds, while dm shows decimal
 * minutes.
 */
export const units = {
  description: 'Escolha como distância, altitude, velocidade e outras medidas são mostradas.',
  measurements: 'Medidas',
  distance: 'Distância',
  altitude: 'Altitude',
  length: 'Comprimento de pistas e posições',
  speed: 'Velocidade',
  verticalSpeed: 'Velocidade vertical',
  weight: 'Peso',
  navigation: 'Navegação',
  coordinates: 'Coordenadas',
  coordinateFormats: {
    decimal: 'Graus decimais',
    dms: 'Graus, minutos, segundos',
    dm: 'Graus, minutos decimais',
  },
  course: 'Curso',
  courseModes: {
    magnetic: 'Magnético',
    true: 'Verdadeiro',
    both: 'Ambos',
  },
};
