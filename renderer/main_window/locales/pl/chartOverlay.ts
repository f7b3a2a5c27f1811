/**
 * Polish labels and errors for an FAA chart laid over the map. The opacity template adds the
 * percent sign itself, so it needs 70, not 0.7 or "70%".
 */
export const chartOverlay = {
  title: 'Karta na mapie',
  heading: 'Karta {{icao}}',
  hide: 'Usuń kartę',
  loading: 'Wczytywanie karty',
  opacity: 'Krycie',
  opacityValue: '{{percent}}%',
  errors: {
    network: 'Nie udało się pobrać karty z FAA.',
    unavailable: 'FAA nie ma tej karty w tym cyklu.',
    unplaceable: 'Tej karty nie można umieścić na mapie.',
  },
};
