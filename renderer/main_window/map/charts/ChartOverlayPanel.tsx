/** The controls of the chart that lies over the map. */
export function ChartOverlayPanel() {
  return null;
}
