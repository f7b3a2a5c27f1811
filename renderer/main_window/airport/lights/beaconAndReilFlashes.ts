import type { AirportData } from '@common/airports/airportData';
import { toLonLat } from '@common/geo/position';
import { clamp } from '@common/math/clamp';
import { airportLayerZoom } from '../layers/airportLayerZoom';
import { glowSprite } from './glowSprite';
import type { Flash, FlashingLights } from './playFlashes';
import { reilLights } from './runwayLights';

/** Lit for the beginning of every period of the wall clock, so that lights of a kind flash as one. */
interface Rhythm {
  periodMs: number;
  litMs: number;
}

const BEACON: Rhythm = { periodMs: 2500, litMs: 140 };
const REIL: Rhythm = { periodMs: 1000, litMs: 70 };

const BEACON_PX = 22;
const REIL_PX = 12;

const isLit = ({ periodMs, litMs }: Rhythm, timeMs: number) => timeMs % periodMs < litMs;

function nextChange({ periodMs, litMs }: Rhythm, timeMs: number): number {
  const started = timeMs - (timeMs % periodMs);
  return timeMs < started + litMs ? started + litMs : started + periodMs;
}

const glow = (channels: string) =>
  glowSprite([0, 'rgb(255 255 255)'], [0.3, `rgb(${channels} / 0.8)`], [1, `rgb(${channels} / 0)`]);

/** The turning beacon, and the lights that flash beside thresholds. */
export function beaconAndReilFlashes(
  { beacon, runways }: AirportData,
  intensity: number,
): FlashingLights {
  const white = glow('255 250 235');
  const green = glow('80 255 120');
  const reilPositions = runways.flatMap((runway) =>
    ([0, 1] as const).flatMap((end) => reilLights(runway, end).map(({ position }) => position)),
  );
  return {
    cycleMs: BEACON.periodMs,
    nextChangeMs: (timeMs) => Math.min(nextChange(BEACON, timeMs), nextChange(REIL, timeMs)),
    litAt(timeMs, zoom) {
      const scale = clamp(2 ** (zoom - 15), 0.6, 3);
      const flashes: Flash[] = [];
      if (beacon && zoom >= airportLayerZoom.beacon && isLit(BEACON, timeMs)) {
        const isGreen = Math.floor(timeMs / BEACON.periodMs) % 2 === 1;
        flashes.push({
          position: toLonLat(beacon),
          sprite: isGreen ? green : white,
          radiusPx: BEACON_PX * scale,
          opacity: intensity,
        });
      }
      if (zoom >= airportLayerZoom.lighting && isLit(REIL, timeMs)) {
        for (const position of reilPositions) {
          flashes.push({ position, sprite: white, radiusPx: REIL_PX * scale, opacity: intensity });
        }
      }
      return flashes;
    },
  };
}
