/** Plans the way between the chosen stand and a runway. */
export function TaxiRoutePanel() {
  return null;
}
