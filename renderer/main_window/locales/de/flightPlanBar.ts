/**
 * German labels for the flight plan bar: clearing the plan, hiding the bar, jumping to either end
 * and paging through it.
 */
export const flightPlanBar = {
  clear: 'Flugplan von der Karte löschen',
  cleared: 'Flugplan gelöscht',
  hide: 'Flugplanleiste ausblenden',
  show: 'Flugplanleiste einblenden',
  jumpToDeparture: 'Zum Abflug springen',
  jumpToArrival: 'Zur Ankunft springen',
  scrollBack: 'Zurückblättern',
  scrollForward: 'Weiterblättern',
};
