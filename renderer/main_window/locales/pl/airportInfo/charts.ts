/**
 * Polish texts for the list of FAA charts, grouped by flight phase. `expired` warns that a list
 * from a past AIRAC cycle may hold dead links, and `simulationOnly` limits the charts to simulator
 * use.
 */
export const charts = {
  title: 'Karty',
  cycle: 'FAA {{cycle}}',
  expired: 'Ta lista kart pochodzi z minionego cyklu AIRAC. Jej linki mogą już nie działać.',
  groups: {
    airport: 'Lotnisko',
    departures: 'Odloty',
    arrivals: 'Przyloty',
    approaches: 'Podejścia',
    minimums: 'Minima',
  },
  showOnMap: 'Pokaż na mapie',
  hideFromMap: 'Usuń z mapy',
  openPdf: 'Otwórz PDF w przeglądarce',
  simulationOnly: 'Karty z FAA. Tylko do symulacji lotu, nie do prawdziwej nawigacji.',
};
