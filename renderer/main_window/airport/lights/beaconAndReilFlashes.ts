/*
 * Answers when and where the airport's beacon and the strobes beside its thresholds are lit, as
 * plain functions of wall-clock time and zoom. Sprites and strobe positions are worked out once,
 * while each query only tests the two rhythms and picks from them. Beacon and strobes have
 * separate zoom limits, so one can show without the other.
 */
import type { AirportData } from '@common/airports/airportData';
import { type LonLat, toLonLat } from '@common/geo/position';
import { clamp } from '@common/math/clamp';
import { airportLayerZoom } from '../layers/airportLayerZoom';
import { endIndexes } from '../model/runwayGeometry';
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

/**
 * Gives the end of the current flash, or the start of the next period once it is over. For the
 * beacon, 2600 gives 2640, and 2640 gives 5000. The comparison is strict as in isLit, so the
 * answer is later than the time asked about.
 */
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
    endIndexes.flatMap((end) => reilLights(runway, end).map(({ position }) => position)),
  );
  // An airport without a beacon gives an empty list, so callers can spread or map it without a
  // check.
  const beaconAt = (zoom: number) =>
    beacon && zoom >= airportLayerZoom.beacon ? [toLonLat(beacon)] : [];
  const reilAt = (zoom: number) => (zoom >= airportLayerZoom.lighting ? reilPositions : []);
  return {
    cycleMs: BEACON.periodMs,
    nextChangeMs: (timeMs) => Math.min(nextChange(BEACON, timeMs), nextChange(REIL, timeMs)),
    positionsAt: (zoom) => [...beaconAt(zoom), ...reilAt(zoom)],
    litAt(timeMs, zoom) {
      // Doubles with each zoom level, like the map itself: 1 at zoom 15 and 2 at zoom 16, held
      // between 0.6 and 3.
      const scale = clamp(2 ** (zoom - 15), 0.6, 3);
      const flash =
        (sprite: HTMLCanvasElement, radiusPx: number) =>
        (position: LonLat): Flash => {
          return { position, sprite, radiusPx: radiusPx * scale, opacity: intensity };
        };
      // Even periods are white and odd ones green, so the colour comes from the clock alone and
      // the full change takes two periods, 5000 ms.
      const isGreen = Math.floor(timeMs / BEACON.periodMs) % 2 === 1;
      return [
        ...(isLit(BEACON, timeMs) ? beaconAt(zoom) : []).map(
          flash(isGreen ? green : white, BEACON_PX),
        ),
        ...(isLit(REIL, timeMs) ? reilAt(zoom) : []).map(flash(white, REIL_PX)),
      ];
    },
  };
}
