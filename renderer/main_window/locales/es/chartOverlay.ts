/**
 * Spanish labels for a chart laid over the map, including its opacity control and load failures.
 * Spanish puts a space before the percent sign, so 60 reads "60 %".
 */
export const chartOverlay = {
  title: 'Carta en el mapa',
  heading: 'Carta de {{icao}}',
  hide: 'Quitar la carta',
  loading: 'Cargando la carta',
  opacity: 'Opacidad',
  opacityValue: '{{percent}} %',
  errors: {
    network: 'No se pudo descargar la carta de la FAA.',
    unavailable: 'La FAA no tiene esta carta para este ciclo.',
    unplaceable: 'Esta carta no se puede situar en el mapa.',
  },
};
