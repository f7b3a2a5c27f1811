/**
 * Labels the flight plan bar in Italian. `hide` and `show` concern the bar alone, while `clear`
 * removes the plan from the map and `cleared` reports that this has been done.
 */
export const flightPlanBar = {
  clear: 'Togli il piano di volo dalla mappa',
  cleared: 'Piano di volo cancellato',
  hide: 'Nascondi la barra del piano di volo',
  show: 'Mostra la barra del piano di volo',
  jumpToDeparture: 'Vai alla partenza',
  jumpToArrival: 'Vai all’arrivo',
  scrollBack: 'Scorri indietro',
  scrollForward: 'Scorri avanti',
};
