/**
 * Words the chart laid over the map in pirate English. `opacityValue` takes a percentage, not a
 * fraction: 60 gives `60%`, but 0.6 would give `0.6%`.
 */
export const chartOverlay = {
  title: 'Chart on the map',
  heading: '{{icao}} chart',
  hide: 'Stow the chart',
  loading: "Unrollin' the chart",
  opacity: 'Opacity',
  opacityValue: '{{percent}}%',
  errors: {
    network: 'The chart could not be downloaded from the FAA, matey.',
    unavailable: 'The FAA has no such chart in its chest fer this cycle.',
    unplaceable: "This chart can't be pinned to the map.",
  },
};
