/** The summary of the plan on the map. */
export function FlightInfoPanel() {
  return null;
}
