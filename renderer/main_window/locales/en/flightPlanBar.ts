/**
 * English labels for the flight plan strip: hiding it, scrolling it, jumping to either end, and
 * clearing the plan.
 */
export const flightPlanBar = {
  clear: 'Clear flight plan from the map',
  cleared: 'Flight plan cleared',
  hide: 'Hide the flight plan strip',
  show: 'Show the flight plan strip',
  jumpToDeparture: 'Jump to departure',
  jumpToArrival: 'Jump to arrival',
  scrollBack: 'Scroll back',
  scrollForward: 'Scroll forward',
} as const;
