/*
 * Types alone: the steps that an airport sync reports, told apart by `phase` so that each carries
 * just its own figures, and the totals it ends with.
 */
import type { AirportSourceBreakdown } from '@common/nav/sources';

/** The progress of an airport sync. */
export type AirportSyncPhase =
  | { phase: 'cache-check' | 'cache-valid' | 'inserting' }
  | { phase: 'cache-stale'; reason: 'first-launch' | 'scenery-changed' }
  | { phase: 'global'; parsed: number; estimated: number }
  | { phase: 'custom'; packIndex: number; packCount: number; packName: string }
  | { phase: 'done'; count: number; fromCache: boolean };

export interface AirportSyncResult {
  count: number;
  breakdown: AirportSourceBreakdown;
  fromCache: boolean;
}
