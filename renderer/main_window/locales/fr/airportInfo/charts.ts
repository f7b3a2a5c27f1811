/**
 * French text for an airport's FAA charts, grouped by flight phase. The expired text warns that
 * links may no longer open once the AIRAC cycle has passed, and simulationOnly carries the
 * restriction on real-world use, so both meanings must survive rewording.
 */
export const charts = {
  title: 'Fiches',
  cycle: 'FAA {{cycle}}',
  expired:
    'Cette liste de fiches date d’un cycle AIRAC passé. Ses liens ne s’ouvriront peut-être plus.',
  groups: {
    airport: 'Aéroport',
    departures: 'Départs',
    arrivals: 'Arrivées',
    approaches: 'Approches',
    minimums: 'Minimums',
  },
  showOnMap: 'Montrer sur la carte',
  hideFromMap: 'Retirer de la carte',
  openPdf: 'Ouvrir le PDF dans le navigateur',
  simulationOnly:
    'Fiches de la FAA. Pour la simulation de vol seulement, pas pour la navigation réelle.',
};
