export interface FlightStripWindowOptions {
  /** The strip lets clicks through except on its grips. */
  locked: boolean;
  alwaysOnTop: boolean;
}

export const DEFAULT_FLIGHT_STRIP_OPTIONS: FlightStripWindowOptions = {
  locked: false,
  alwaysOnTop: true,
};

/** An area, in the page's own pixels, in which a locked strip still takes the mouse. */
export interface FlightStripGrip {
  x: number;
  y: number;
  width: number;
  height: number;
}

export interface FlightStripContentSize {
  width: number;
  height: number;
}

export type FlightStripDragPhase = 'start' | 'move' | 'end';

export type TaxiDirection = 'departure' | 'arrival';

export interface GuidancePoint {
  latitude: number;
  longitude: number;
}

/** What the route follows from one of its points to the next. */
export interface GuidanceLeg {
  name: string;
  isRunway: boolean;
  /** The runways that the leg lies on or that guard it. */
  runways: string[];
  /** Where it begins, another taxiway leads straighter on. */
  turnsOff?: boolean | undefined;
}

/** A point of a taxiway at which a stand joins it. */
export interface StandLinkPoint extends GuidancePoint {
  /** The taxiway's. */
  name: string;
}

/** How a route leaves its stand, and how it reaches it. */
export interface StandLink {
  from: StandLinkPoint | null;
  to: StandLinkPoint | null;
}

/** A taxi route published for turn-by-turn guidance. */
export interface GuidanceRoute {
  icao: string;
  direction: TaxiDirection;
  runway: string | null;
  gateName: string | null;
  source: 'auto' | 'planned';
  /** The pilot led it by taxiways of his own choice: it stays as drawn. */
  isDrawn?: boolean | undefined;
  /** At least two, in travel order. */
  points: GuidancePoint[];
  /** One fewer than the points. */
  legs: GuidanceLeg[];
  /** Those that guard its begin, and that it comes onto from there. */
  runwaysAhead?: string[] | undefined;
  /** The ends of a departure's runway, in the direction of the take-off. */
  takeOff?: GuidancePoint[] | undefined;
  /** Those that guard a departure's end, and that lie between there and its own. */
  runwaysBetween?: string[] | undefined;
  anchorNodeIds: number[];
  nodeIds: number[];
  /** Known only to the window that planned the route, as is where its stand lies. */
  standLink?: StandLink;
  gatePlace?: GuidancePoint;
}

export interface FlightStripGuidance {
  departure: GuidanceRoute | null;
  arrival: GuidanceRoute | null;
  /** Whether the aircraft is on its way out or in. The main window alone decides it. */
  going: TaxiDirection;
}

export const NO_GUIDANCE: FlightStripGuidance = {
  departure: null,
  arrival: null,
  going: 'departure',
};
