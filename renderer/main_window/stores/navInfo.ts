/** What the card of a clicked navaid, ILS or plan waypoint shows. */
export interface NavInfo {
  id: string;
  name?: string;
  /** The navaid's type, or "WPT" for a plan waypoint without one. */
  kind: string;
  /** With its unit, as it is shown. */
  frequency?: string;
  /** From which a VOR's radials count: degrees, east positive. */
  magneticVariation?: number;
  elevationFt?: number;
  runway?: string;
  courseTrue?: number;
  /** A plan waypoint's constraint or planned altitude. */
  altitudeLabel?: string;
  /** The waypoint's place in the plan. */
  routeIndex?: number;
  latitude: number;
  longitude: number;
}
