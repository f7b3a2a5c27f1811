/**
 * Polish labels for the flight plan bar. Hiding the bar and removing the plan are separate
 * actions, so their wording must stay distinct.
 */
export const flightPlanBar = {
  clear: 'Usuń plan lotu z mapy',
  cleared: 'Usunięto plan lotu',
  hide: 'Ukryj pasek planu lotu',
  show: 'Pokaż pasek planu lotu',
  jumpToDeparture: 'Przejdź do odlotu',
  jumpToArrival: 'Przejdź do przylotu',
  scrollBack: 'Przewiń wstecz',
  scrollForward: 'Przewiń dalej',
};
