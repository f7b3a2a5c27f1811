/**
 * Labels the chart laid over the map, in Italian. `opacityValue` only adds the sign, so `percent`
 * must be on a scale of 0 to 100: 60 gives "60%". The errors keep apart a failed download, a chart
 * the FAA lacks for the cycle, and one that arrived but cannot be placed on the map.
 */
export const chartOverlay = {
  title: 'Cartina sulla mappa',
  heading: 'Cartina di {{icao}}',
  hide: 'Togli la cartina',
  loading: 'Caricamento della cartina',
  opacity: 'Opacità',
  opacityValue: '{{percent}}%',
  errors: {
    network: 'Impossibile scaricare la cartina dalla FAA.',
    unavailable: 'La FAA non ha questa cartina per questo ciclo.',
    unplaceable: 'Questa cartina non si può posizionare sulla mappa.',
  },
};
