import type { Position } from '@common/geo/position';
import { LIGHT_PHASE_LIMITS, sunAltitudeAt } from './lightPhase';
import { sunAltitudeOnTheWay } from './routeLight';

export const LIGHT_GOALS = [
  'daylight',
  'night',
  'dawnDeparture',
  'duskDeparture',
  'dawnArrival',
  'duskArrival',
] as const;
export type LightGoal = (typeof LIGHT_GOALS)[number];

/** With the sun's upper edge on the horizon, and the air lifting it. */
const SUN_HORIZON_ALTITUDE_DEG = -0.833;
/** What counts as daylight all the way: no low sun. */
const DAYLIGHT_ALTITUDE_DEG = 6;
const STEP_MS = 5 * 60_000;
const HORIZON_MS = 24 * 3_600_000;

interface Flight {
  /** Sampled evenly from the departure to the arrival. */
  samples: readonly Position[];
  enRouteMs: number;
}

/** The earliest takeoff within a day that meets the goal; null when none does. */
export function nextLightSlot(
  goal: LightGoal,
  { samples, enRouteMs }: Flight,
  fromMs: number,
): number | null {
  const departure = samples[0];
  const arrival = samples.at(-1);
  if (!departure || !arrival) return null;

  const isAllTheWay = (fits: (altitudeDeg: number) => boolean) => (takeoffMs: number) =>
    samples.every((_, index) => fits(sunAltitudeOnTheWay(samples, index, takeoffMs, enRouteMs)));
  const meets: Record<LightGoal, (takeoffMs: number) => boolean> = {
    daylight: isAllTheWay((altitudeDeg) => altitudeDeg >= DAYLIGHT_ALTITUDE_DEG),
    night: isAllTheWay((altitudeDeg) => altitudeDeg <= LIGHT_PHASE_LIMITS.civil),
    dawnDeparture: (takeoffMs) => sunCrossing(takeoffMs, departure) === 'rise',
    duskDeparture: (takeoffMs) => sunCrossing(takeoffMs, departure) === 'set',
    dawnArrival: (takeoffMs) => sunCrossing(takeoffMs + enRouteMs, arrival) === 'rise',
    duskArrival: (takeoffMs) => sunCrossing(takeoffMs + enRouteMs, arrival) === 'set',
  };

  const firstMs = Math.ceil(fromMs / STEP_MS) * STEP_MS;
  for (let takeoffMs = firstMs; takeoffMs <= firstMs + HORIZON_MS; takeoffMs += STEP_MS) {
    if (meets[goal](takeoffMs)) return takeoffMs;
  }
  return null;
}

/** What the sun does there within the step that begins at the time given. */
function sunCrossing(timeMs: number, place: Position): 'rise' | 'set' | null {
  const isUpAt = (ms: number) => sunAltitudeAt(ms, place) >= SUN_HORIZON_ALTITUDE_DEG;
  const isUpAfter = isUpAt(timeMs + STEP_MS);
  if (isUpAt(timeMs) === isUpAfter) return null;
  return isUpAfter ? 'rise' : 'set';
}
