import type { AirportRunway } from '@common/airports/airportData';
import { destinationLonLat } from '@common/geo/greatCircle';
import type { LonLat } from '@common/geo/position';
import {
  type EndIndex,
  type Ring,
  rectangleAlong,
  runwayEndHeading,
  runwayMarkingSet,
  runwayThresholdPoint,
  THRESHOLD_STRIPE_WIDTH_M,
} from './runwayGeometry';
import { straightLine } from './straightLine';

type MarkKind = 'threshold' | 'aiming' | 'tdz';

export interface RunwayMark {
  type: MarkKind;
  ring: Ring;
}

/** A rectangle of paint, and its like on the other side of the centre line. */
interface MarkPair {
  type: MarkKind;
  /** Of its middle, from the threshold and from the centre line. */
  alongM: number;
  acrossM: number;
  lengthM: number;
  widthM: number;
}

const STRIPES_START_M = 6;
/** From the centre line to the runway's edge, counted in widths of a threshold stripe. */
const STRIPES_ACROSS = [1.5, 3.5, 5.5, 7.5];
const STRIPES_EDGE = 8;
/** How much of a runway's width its threshold stripes fill at most. */
const STRIPED_SHARE = 0.9;

const AIMING_POINT_M = 300;
const AIMING_POINT_LENGTH_M = 45;
export const AIMING_POINT_START_M = AIMING_POINT_M - AIMING_POINT_LENGTH_M / 2;

/** None where the aiming points are. */
const TOUCHDOWN_BARS = [
  [150, 3],
  [450, 2],
  [600, 2],
  [750, 1],
  [900, 1],
] as const;

/** How far past the threshold its stripes reach. */
export const stripesEndM = (width: number) => STRIPES_START_M + stripesLengthM(width);
const stripesLengthM = (width: number) => Math.min(45, 0.4 * width);

function thresholdStripes(width: number): MarkPair[] {
  const lengthM = stripesLengthM(width);
  const widthM = Math.min(THRESHOLD_STRIPE_WIDTH_M, (STRIPED_SHARE * width) / 2 / STRIPES_EDGE);
  return STRIPES_ACROSS.map((across) => ({
    type: 'threshold',
    alongM: STRIPES_START_M + lengthM / 2,
    acrossM: across * widthM,
    lengthM,
    widthM,
  }));
}

const aimingPoint = (width: number): MarkPair => ({
  type: 'aiming',
  alongM: AIMING_POINT_M,
  acrossM: width / 4,
  lengthM: AIMING_POINT_LENGTH_M,
  widthM: Math.min(10, 0.4 * width),
});

function touchdownZone(width: number): MarkPair[] {
  const widthM = Math.min(3, 0.2 * width);
  return TOUCHDOWN_BARS.flatMap(([alongM, count]) =>
    Array.from({ length: count }, (_, bar) => ({
      type: 'tdz',
      alongM,
      // Side by side they make one block.
      acrossM: 0.15 * width + (bar * widthM) / 2,
      lengthM: 22.5,
      widthM,
    })),
  );
}

/** What is painted at an end, as far as the middle of the runway: from there on, the other end's counts. */
export function runwayMarks(runway: AirportRunway, end: EndIndex): RunwayMark[] {
  const { width } = runway;
  const painted = runwayMarkingSet(runway.ends[end].marking);
  const middleM = landingLength(runway) / 2;
  const marks = [
    ...(painted.thresholdStripes ? thresholdStripes(width) : []),
    ...(painted.aimingPoint ? [aimingPoint(width)] : []),
    ...(painted.touchdownZone ? touchdownZone(width) : []),
  ].filter(({ type, alongM, lengthM }) => {
    // The designator needs room behind the stripes.
    const endM = type === 'threshold' ? 0.6 * middleM : middleM;
    return alongM + lengthM / 2 <= endM;
  });
  const heading = runwayEndHeading(runway, end);
  return marks.flatMap(({ type, alongM, acrossM, lengthM, widthM }) => {
    const [longitude, latitude] = pastThreshold(runway, end, alongM - lengthM / 2);
    return [-acrossM, acrossM].map((across) => {
      const start = destinationLonLat(latitude, longitude, across, heading + 90);
      return { type, ring: rectangleAlong(start, heading, lengthM, widthM) };
    });
  });
}

/** Between the thresholds. */
export const landingLength = (runway: AirportRunway) =>
  straightLine(runwayThresholdPoint(runway, 0), runwayThresholdPoint(runway, 1)).lengthM;

export function pastThreshold(runway: AirportRunway, end: EndIndex, metres: number): LonLat {
  const [longitude, latitude] = runwayThresholdPoint(runway, end);
  return destinationLonLat(latitude, longitude, metres, runwayEndHeading(runway, end));
}
