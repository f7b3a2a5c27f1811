/** The feature that a clicked or dragged point snapped to. */
export interface SnapTarget {
  kind: 'vor' | 'ndb' | 'dme' | 'waypoint' | 'airport';
  label: string;
  /** The station's own variation, of a VOR that has one. */
  magneticVariation?: number;
}

/** Where the map's context menu is open. */
export interface ContextMenuPoint {
  /** The snap target's position where there is one. */
  latitude: number;
  longitude: number;
  /** The click, in pixels of the map. */
  x: number;
  y: number;
  /** The ground at the click itself. */
  elevationM: number | null;
  snap: SnapTarget | null;
  /** The point of the measured line under the pointer. */
  measureVertexIndex: number | null;
}
