/**
 * Labels for an airport chart laid over the map. opacityValue adds the percent sign itself, so
 * pass 60, not 0.6.
 */
export const chartOverlay = {
  title: 'Carta no mapa',
  heading: 'Carta de {{icao}}',
  hide: 'Remover a carta',
  loading: 'Carregando a carta',
  opacity: 'Opacidade',
  opacityValue: '{{percent}}%',
  errors: {
    network: 'Não foi possível baixar a carta da FAA.',
    unavailable: 'A FAA não tem esta carta para este ciclo.',
    unplaceable: 'Esta carta não pode ser posicionada no mapa.',
  },
};
