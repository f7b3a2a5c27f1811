/*
 * Turns the points of a measured line into legs with their bearings, distance and magnetic
 * variation at both ends. Bearings are kept true and the variation beside them, so that whoever
 * shows a leg can subtract the one from the other.
 */
import type { SnapTarget } from '@app/stores/contextMenuPoint';
import type { MeasureLine } from '@app/stores/useMeasureStore';
import { normalizeDegrees } from '@common/geo/angles';
import { greatCircleNm, initialBearingDeg } from '@common/geo/greatCircle';
import { magneticVariation } from '@common/geo/magneticVariation';
import type { Position } from '@common/geo/position';

export interface MeasureLeg {
  from: Position;
  to: Position;
  /** True degrees, as the leg sets out and as it arrives. */
  initialTrue: number;
  finalTrue: number;
  distanceNm: number;
  /** East positive. */
  startVariation: number;
  endVariation: number;
  /** What the leg is measured from, like a radial. */
  snap: SnapTarget | null;
}

export const measureLegs = ({ points, snap }: MeasureLine): MeasureLeg[] =>
  points.flatMap((to, index) => {
    // The first point has none before it and yields no leg, so three points make two legs. What
    // the line snapped to belongs to the first leg alone.
    const from = points[index - 1];
    return from ? [measureLeg(from, to, index === 1 ? snap : null)] : [];
  });

export function measureLeg(from: Position, to: Position, snap: SnapTarget | null): MeasureLeg {
  // Radials count from the station's own north.
  const station = snap?.kind === 'vor' ? snap.magneticVariation : undefined;
  // A station's variation stands for both ends, even when it is 0. Without one, each end gets that
  // of its own place.
  return {
    from,
    to,
    initialTrue: initialBearingDeg(from, to),
    finalTrue: arrivalBearing(from, to),
    distanceNm: greatCircleNm(from, to),
    startVariation: station ?? magneticVariation(from.latitude, from.longitude),
    endVariation: station ?? magneticVariation(to.latitude, to.longitude),
    snap,
  };
}

/**
 * The way back from the end, turned round: a bearing back of 270 gives 450, which is 90.
 */
export const arrivalBearing = (from: Position, to: Position): number =>
  normalizeDegrees(initialBearingDeg(to, from) + 180);
