/*
 * Collects the approach lights of both ends of each runway once, groups them by the bar they flash
 * with, and from then on answers purely from the time and zoom it is given. No state changes
 * between calls, and all runways share one step count, so their sweeps run in unison.
 */
import type { AirportRunway } from '@common/airports/airportData';
import { clamp } from '@common/math/clamp';
import { airportLayerZoom } from '../layers/airportLayerZoom';
import { endIndexes } from '../model/runwayGeometry';
import { FLASH_BARS } from './approachLights';
import { glowSprite } from './glowSprite';
import type { FlashingLights } from './playFlashes';
import { runwayApproachLights } from './runwayLights';

const STEP_MS = 50;
/** The bar that flashes, and those that still or already glow. */
const TRAIL = [
  { radiusPx: 15, opacity: 0.95 },
  ...[1, 2, 3, 4].map((bar) => ({ radiusPx: 10, opacity: 0.6 * (1 - bar / 5) })),
];

/** A flash that runs along all approach lights towards their runways. */
export function approachSweep(runways: readonly AirportRunway[]): FlashingLights {
  const lights = runways.flatMap((runway) =>
    endIndexes.flatMap((end) => runwayApproachLights(runway, end)),
  );
  const bars = Map.groupBy(lights, ({ flashBar }) => flashBar);
  const sprite = glowSprite(
    [0, 'rgb(255 255 255)'],
    [0.4, 'rgb(255 255 255 / 0.85)'],
    [0.64, 'rgb(255 255 255 / 0.25)'],
    [1, 'rgb(255 255 255 / 0)'],
  );
  // Both answers below use this one limit. If they differed, the player could keep waiting for
  // lights that are not drawn, or rest while some are.
  const isSeenAt = (zoom: number) => zoom >= airportLayerZoom.runwayEnds;
  return {
    cycleMs: FLASH_BARS * STEP_MS,
    // Lies strictly after the given time: 149 gives 150, and 150 gives 200 rather than itself.
    nextChangeMs: (timeMs) => (Math.floor(timeMs / STEP_MS) + 1) * STEP_MS,
    positionsAt: (zoom) => (isSeenAt(zoom) ? lights.map(({ position }) => position) : []),
    litAt(timeMs, zoom) {
      if (!isSeenAt(zoom)) return [];
      const scale = clamp((zoom - 13) / 4, 0.3, 2);
      const step = Math.floor(timeMs / STEP_MS);
      return TRAIL.flatMap(({ radiusPx, opacity }, behind) => {
        // The flash itself counts down from the highest bar: with 30 bars, step 6 is at bar 23,
        // step 29 at bar 0, and step 30 at bar 29 again.
        const bar = FLASH_BARS - 1 - ((step + behind) % FLASH_BARS);
        return (bars.get(bar) ?? []).map(({ position }) => {
          return { position, sprite, radiusPx: radiusPx * scale, opacity };
        });
      });
    },
  };
}
