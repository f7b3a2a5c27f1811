import type { Position } from '@common/geo/position';
import { getPosition } from 'suncalc';

/** From the sun in the sky to the darkest hours. */
export type LightPhase = 'day' | 'civil' | 'nautical' | 'astro' | 'night';
/** What a pilot is told of it. */
export type LightBand = 'day' | 'twilight' | 'night';

/** The altitudes of the sun, in degrees, down to which each kind of twilight lasts. */
export const LIGHT_PHASE_LIMITS = { civil: -6, nautical: -12, astro: -18 } as const;

/** Degrees above the horizon. */
export const sunAltitudeAt = (timeMs: number, { latitude, longitude }: Position): number =>
  getPosition(new Date(timeMs), latitude, longitude).altitude;

export function lightPhaseOf(altitudeDeg: number): LightPhase {
  if (altitudeDeg > 0) return 'day';
  if (altitudeDeg > LIGHT_PHASE_LIMITS.civil) return 'civil';
  if (altitudeDeg > LIGHT_PHASE_LIMITS.nautical) return 'nautical';
  return altitudeDeg > LIGHT_PHASE_LIMITS.astro ? 'astro' : 'night';
}

export const lightPhaseAt = (timeMs: number, place: Position): LightPhase =>
  lightPhaseOf(sunAltitudeAt(timeMs, place));

export const lightBandOf = (phase: LightPhase): LightBand =>
  phase === 'day' || phase === 'night' ? phase : 'twilight';
