/*
 * Draws a runway's painted lines: both sides, and the centre stripes that the marks and
 * designators at the two ends leave room for.
 */
import type { AirportRunway } from '@common/airports/airportData';
import { RunwayMarking } from '@common/airports/aptCodes';
import type { LonLat } from '@common/geo/position';
import { type Designator, runwayDesignator } from './runwayDesignator';
import { runwayPolygon, runwayThresholdPoint } from './runwayGeometry';
import { stripesEndM } from './runwayMarks';
import { straightLine } from './straightLine';

const STRIPE_M = 30;
const GAP_M = 20;

/** The stripes down the middle, from threshold to threshold, and a line along each side. */
export function runwayPaintedLines(runway: AirportRunway): LonLat[][] {
  // One painted end is enough for the lines of the whole runway.
  if (runway.ends.every(({ marking }) => marking === RunwayMarking.NONE)) return [];
  const corners = runwayPolygon(runway);
  // Corners 1 and 2 are the right side, 3 and 4 the left.
  return [corners.slice(1, 3), corners.slice(3), ...centerlineStripes(runway)];
}

function centerlineStripes(runway: AirportRunway): LonLat[][] {
  const { lengthM, pointAt } = straightLine(
    runwayThresholdPoint(runway, 0),
    runwayThresholdPoint(runway, 1),
  );
  const step = STRIPE_M + GAP_M;
  // The last stripe needs no gap behind it, so one gap is added before dividing. Under 30 m this
  // gives 0.
  const count = Math.floor((lengthM + GAP_M) / step);
  // Shares what is left over equally between both ends.
  const firstStart = (lengthM + GAP_M - count * step) / 2;
  const [first, second] = [runwayDesignator(runway, 0), runwayDesignator(runway, 1)];
  const marksEnd = stripesEndM(runway.width);
  /** Whether a stripe so far past a threshold runs through no other paint there. */
  const isFree = (start: number, { fromM, toM }: Designator) =>
    start >= marksEnd && (start + STRIPE_M <= fromM || start >= toM);
  return Array.from({ length: count }, (_, stripe) => firstStart + stripe * step)
    .filter((start) => isFree(start, first) && isFree(lengthM - start - STRIPE_M, second))
    .map((start) => [pointAt(start), pointAt(start + STRIPE_M)]);
}
