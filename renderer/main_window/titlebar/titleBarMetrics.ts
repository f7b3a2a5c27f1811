const TITLE_BAR_HEIGHT_PX = 36;
const TRAFFIC_LIGHT_INSET_PX = 78;

/** The bar's sizes in the page's own pixels, so that on the screen they are the same at every zoom. */
export function titleBarMetrics(zoomLevel: number): { height: number; trafficLightInset: number } {
  const zoom = Number.isFinite(zoomLevel) && zoomLevel > 0 ? zoomLevel : 1;
  return { height: TITLE_BAR_HEIGHT_PX / zoom, trafficLightInset: TRAFFIC_LIGHT_INSET_PX / zoom };
}
