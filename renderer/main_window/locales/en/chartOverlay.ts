/**
 * English text for a chart laid over the map. The opacity label adds the percent sign, so pass 40
 * rather than 0.4 to show "40%".
 */
export const chartOverlay = {
  title: 'Chart on the map',
  heading: '{{icao}} chart',
  hide: 'Remove the chart',
  loading: 'Loading the chart',
  opacity: 'Opacity',
  opacityValue: '{{percent}}%',
  errors: {
    network: 'The chart could not be downloaded from the FAA.',
    unavailable: 'The FAA does not have this chart for this cycle.',
    unplaceable: 'This chart cannot be placed on the map.',
  },
} as const;
