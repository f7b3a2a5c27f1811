/**
 * Texts for the voyage plan strip. `clear` names the action and `cleared` confirms it afterwards,
 * whereas `hide` and `show` leave the plan itself alone.
 */
export const flightPlanBar = {
  clear: 'Clear the voyage plan from the map',
  cleared: 'Voyage plan cleared',
  hide: 'Furl the voyage plan strip',
  show: 'Unfurl the voyage plan strip',
  jumpToDeparture: 'To the port ye leave',
  jumpToArrival: 'To the port ye seek',
  scrollBack: 'Scroll back',
  scrollForward: 'Scroll forward',
};
