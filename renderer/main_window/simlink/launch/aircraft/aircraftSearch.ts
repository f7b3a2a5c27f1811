/** For whoever leads the pilot to the list of aircraft, which may not be there yet. */
export const AIRCRAFT_SEARCH_ID = 'launch-aircraft-search';

export function focusAircraftSearch(): void {
  document.getElementById(AIRCRAFT_SEARCH_ID)?.focus();
}
