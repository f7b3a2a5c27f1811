/**
 * German wording for a list of FAA charts grouped by phase of flight, with actions to lay a chart
 * on the map or open its PDF. The expired text covers a list from an earlier AIRAC cycle, whose
 * links may no longer open.
 */
export const charts = {
  title: 'Charts',
  cycle: 'FAA {{cycle}}',
  expired:
    'Diese Chartliste stammt aus einem früheren AIRAC-Zyklus. Ihre Links öffnen sich vielleicht nicht mehr.',
  groups: {
    airport: 'Flughafen',
    departures: 'Abflüge',
    arrivals: 'Ankünfte',
    approaches: 'Anflüge',
    minimums: 'Minima',
  },
  showOnMap: 'Auf der Karte zeigen',
  hideFromMap: 'Von der Karte entfernen',
  openPdf: 'PDF im Browser öffnen',
  simulationOnly: 'Charts der FAA. Nur für die Flugsimulation, nicht für echte Navigation.',
};
