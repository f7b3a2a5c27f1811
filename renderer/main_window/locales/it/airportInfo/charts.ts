/**
 * Names the groups of airport charts in Italian, with the actions for showing one on the map or
 * opening its PDF. `cycle` is not a name that i18n.ts groups, so 2405 reads "FAA 2405" without a
 * separator. `expired` warns about old links but does not say that the charts are gone, as some
 * may still open.
 */
export const charts = {
  title: 'Cartine',
  cycle: 'FAA {{cycle}}',
  expired:
    'Questo elenco di cartine è di un ciclo AIRAC passato. I suoi link potrebbero non aprirsi più.',
  groups: {
    airport: 'Aeroporto',
    departures: 'Partenze',
    arrivals: 'Arrivi',
    approaches: 'Avvicinamenti',
    minimums: 'Minime',
  },
  showOnMap: 'Mostra sulla mappa',
  hideFromMap: 'Togli dalla mappa',
  openPdf: 'Apri il PDF nel browser',
  simulationOnly:
    'Cartine della FAA. Solo per la simulazione di volo, non per la navigazione reale.',
};
