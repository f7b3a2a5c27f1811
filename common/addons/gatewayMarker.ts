/** What the program leaves in a scenery pack that it installed from the Scenery Gateway. */
export interface GatewayMarker {
  sceneryId: number;
  icao: string;
  /** ISO 8601. */
  installedAt: string;
}
