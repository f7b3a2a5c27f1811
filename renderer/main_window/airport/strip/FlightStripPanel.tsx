/** The flight strip over the map, while the own aircraft is shown. */
export function FlightStripPanel() {
  return null;
}
