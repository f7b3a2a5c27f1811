/*
 * Works out runway outlines on the ground as longitude and latitude rings, and which marks belong
 * to a marking code. Everything is laid out from the positions of the two ends and the bearing
 * between them: end 0 faces along that bearing, end 1 the opposite way. The great-circle helpers
 * take latitude first, whereas a LonLat holds longitude first, so the order changes at each call.
 */
import type { AirportRunway, AirportWaterRunway } from '@common/airports/airportData';
import { RunwayMarking, ShoulderSurfaceType } from '@common/airports/aptCodes';
import { bearingDeg, destinationLonLat } from '@common/geo/greatCircle';
import type { LonLat } from '@common/geo/position';

/** How deep a displaced threshold's bar is; threshold stripes and their gaps are as wide. */
export const THRESHOLD_STRIPE_WIDTH_M = 1.8;

/** A closed ring: its last position is its first. */
export type Ring = LonLat[];
/**
 * The const assertion makes EndIndex the type 0 | 1 instead of number, so it fits the two-element
 * ends.
 */
export const endIndexes = [0, 1] as const;
export type EndIndex = (typeof endIndexes)[number];
type AnyRunway = AirportRunway | AirportWaterRunway;

/** From the first end to the second. */
export function runwayBearing({ ends: [first, second] }: AnyRunway): number {
  return bearingDeg(first.latitude, first.longitude, second.latitude, second.longitude);
}

/** The way a landing aircraft faces that comes in over this end. */
export function runwayEndHeading(runway: AnyRunway, end: EndIndex): number {
  // The remainder keeps the sum below 360: with a bearing of 200, the second end faces 20.
  return (runwayBearing(runway) + (end === 0 ? 0 : 180)) % 360;
}

/**
 * The corners run left and right of the first end, then right and left of the second.
 * runwayPaintedLines cuts the two sides out of this ring by index, so the order must stay.
 */
export function runwayPolygon(runway: AnyRunway, halfWidth = runway.width / 2): Ring {
  const bearing = runwayBearing(runway);
  const [first, second] = runway.ends;
  const firstLeft = destinationLonLat(first.latitude, first.longitude, halfWidth, bearing - 90);
  return [
    firstLeft,
    destinationLonLat(first.latitude, first.longitude, halfWidth, bearing + 90),
    destinationLonLat(second.latitude, second.longitude, halfWidth, bearing + 90),
    destinationLonLat(second.latitude, second.longitude, halfWidth, bearing - 90),
    firstLeft,
  ];
}

/**
 * In metres. Widths of exactly 30 and 45 both get 4: 29.9 gives 3 and 46 gives 5.
 */
export function defaultShoulderWidth(runwayWidth: number): number {
  if (runwayWidth < 30) return 3;
  return runwayWidth <= 45 ? 4 : 5;
}

/** The runway and its shoulders in one; null without shoulders. */
export function runwayShoulderPolygon(runway: AirportRunway): Ring | null {
  if (runway.shoulder_surface_type === ShoulderSurfaceType.NONE) return null;
  // A width of 0 means that none was given, so the default steps in.
  const shoulder = runway.shoulder_width || defaultShoulderWidth(runway.width);
  return runwayPolygon(runway, runway.width / 2 + shoulder);
}

/** A rectangle with the start in the middle of its near side. */
export function rectangleAlong(
  [longitude, latitude]: LonLat,
  bearing: number,
  length: number,
  width: number,
): Ring {
  const [farLongitude, farLatitude] = destinationLonLat(latitude, longitude, length, bearing);
  const nearLeft = destinationLonLat(latitude, longitude, width / 2, bearing - 90);
  return [
    nearLeft,
    destinationLonLat(latitude, longitude, width / 2, bearing + 90),
    destinationLonLat(farLatitude, farLongitude, width / 2, bearing + 90),
    destinationLonLat(farLatitude, farLongitude, width / 2, bearing - 90),
    nearLeft,
  ];
}

export function runwayOverrunPolygons(runway: AirportRunway): { endName: string; polygon: Ring }[] {
  return endIndexes.flatMap((index) => {
    const end = runway.ends[index];
    // An empty array makes flatMap leave this end out.
    if (end.overrun_length <= 0) return [];
    // Away from the runway. The sum isn't wrapped: a heading of 270 is passed on as 450, the same
    // direction as 90.
    const outward = runwayEndHeading(runway, index) + 180;
    const start: LonLat = [end.longitude, end.latitude];
    return {
      endName: end.name,
      polygon: rectangleAlong(start, outward, end.overrun_length, runway.width),
    };
  });
}

/** Where landing begins: at the end itself, or further in where the threshold is displaced. */
export function runwayThresholdPoint(runway: AirportRunway, index: EndIndex): LonLat {
  const { latitude, longitude, dthr_length } = runway.ends[index];
  // Returns the end's exact coordinates, without a detour through the great-circle calculation.
  if (dthr_length <= 0) return [longitude, latitude];
  return destinationLonLat(latitude, longitude, dthr_length, runwayEndHeading(runway, index));
}

export interface DisplacedThresholds {
  bars: Ring[];
  /** From each end to its threshold. */
  centerlines: [LonLat, LonLat][];
}

export function displacedThresholdBars(runway: AirportRunway): DisplacedThresholds {
  // Bars and centre lines both come from this list, so they match by index.
  const displaced = endIndexes.filter((index) => runway.ends[index].dthr_length > 0);
  return {
    bars: displaced.map((index) => {
      const heading = runwayEndHeading(runway, index);
      const [longitude, latitude] = runwayThresholdPoint(runway, index);
      const halfDepth = THRESHOLD_STRIPE_WIDTH_M / 2;
      // rectangleAlong starts at its near side, so going back half the depth centres the bar on
      // the threshold: 300 m gives 299.1 to 300.9 m.
      const start = destinationLonLat(latitude, longitude, halfDepth, heading + 180);
      return rectangleAlong(start, heading, THRESHOLD_STRIPE_WIDTH_M, runway.width);
    }),
    centerlines: displaced.map((index) => [
      [runway.ends[index].longitude, runway.ends[index].latitude],
      runwayThresholdPoint(runway, index),
    ]),
  };
}

/** Which marks are painted at a runway end. */
export interface RunwayMarkingSet {
  thresholdStripes: boolean;
  aimingPoint: boolean;
  touchdownZone: boolean;
}

/**
 * Typed as plain numbers so that includes accepts any code read from a file.
 */
const NON_PRECISION_MARKINGS: readonly number[] = [
  RunwayMarking.NON_PRECISION,
  RunwayMarking.UK_NON_PRECISION,
  RunwayMarking.EASA_NON_PRECISION,
];
const PRECISION_MARKINGS: readonly number[] = [
  RunwayMarking.PRECISION,
  RunwayMarking.UK_PRECISION,
  RunwayMarking.EASA_PRECISION,
];

/**
 * Works from the fullest set down, so each simpler mark is included in the richer ones. An unknown
 * code gets no marks.
 */
export function runwayMarkingSet(marking: number): RunwayMarkingSet {
  const touchdownZone = PRECISION_MARKINGS.includes(marking);
  const aimingPoint = touchdownZone || NON_PRECISION_MARKINGS.includes(marking);
  const thresholdStripes = aimingPoint || marking === RunwayMarking.VISUAL;
  return { thresholdStripes, aimingPoint, touchdownZone };
}
