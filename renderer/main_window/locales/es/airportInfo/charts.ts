/**
 * Spanish labels for an airport's FAA chart list, grouped by phase such as departures or
 * approaches, with actions to overlay a chart on the map or open its PDF. The expired text warns
 * that links from a past AIRAC cycle may no longer open.
 */
export const charts = {
  title: 'Cartas',
  cycle: 'FAA {{cycle}}',
  expired:
    'Esta lista de cartas es de un ciclo AIRAC pasado. Puede que sus enlaces ya no se abran.',
  groups: {
    airport: 'Aeropuerto',
    departures: 'Salidas',
    arrivals: 'Llegadas',
    approaches: 'Aproximaciones',
    minimums: 'Mínimos',
  },
  showOnMap: 'Mostrar en el mapa',
  hideFromMap: 'Quitar del mapa',
  openPdf: 'Abrir el PDF en el navegador',
  simulationOnly: 'Cartas de la FAA. Solo para simulación de vuelo, no para la navegación real.',
};
