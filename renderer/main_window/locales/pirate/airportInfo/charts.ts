/**
 * Words the FAA chart list in pirate English. An expired list may hold dead links, because charts
 * belong to one AIRAC cycle; cycle=2501 is shown as `FAA 2501`.
 */
export const charts = {
  title: 'Charts',
  cycle: 'FAA {{cycle}}',
  expired: 'This chart list be from a past AIRAC cycle. Its links may no longer open.',
  groups: {
    airport: 'Port',
    departures: 'Departures',
    arrivals: 'Arrivals',
    approaches: 'Approaches',
    minimums: 'Minimums',
  },
  showOnMap: 'Show on the map',
  hideFromMap: 'Remove from the map',
  openPdf: 'Open the PDF in yer browser',
  simulationOnly: 'Charts from the FAA. For flight simulation only, not for real-world navigation.',
};
