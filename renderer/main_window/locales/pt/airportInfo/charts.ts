/**
 * Portuguese texts for an airport's FAA charts, grouped by phase of use. A list from a past AIRAC
 * cycle gets a warning because its links may no longer open. The cycle label adds the FAA prefix
 * itself.
 */
export const charts = {
  title: 'Cartas',
  cycle: 'FAA {{cycle}}',
  expired: 'Esta lista de cartas é de um ciclo AIRAC passado. Os links podem não abrir mais.',
  groups: {
    airport: 'Aeroporto',
    departures: 'Partidas',
    arrivals: 'Chegadas',
    approaches: 'Aproximações',
    minimums: 'Mínimos',
  },
  showOnMap: 'Mostrar no mapa',
  hideFromMap: 'Remover do mapa',
  openPdf: 'Abrir o PDF no navegador',
  simulationOnly: 'Cartas da FAA. Somente para simulação de voo, não para navegação real.',
};
