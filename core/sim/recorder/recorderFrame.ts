import type { Position } from '@common/geo/position';
import { RECORDER_DATAREFS } from './recorderDatarefs';

/** What the recorder knows of one moment in the simulator. */
export interface RecorderFrame {
  /** Seconds of simulated flight. A newly loaded flight starts from 0. */
  simTimeS: number;
  /** Milliseconds since 1970. */
  at: number;
  position: Position;
  altitudeM: number;
  /** Above the ground. */
  heightM: number;
  speedMs: number;
  headingDeg: number;
  verticalSpeedFpm: number;
  gNormal: number;
  /** Some of the landing gear touches the ground, or all of it. */
  isOnGround: boolean;
  isAllOnGround: boolean;
  pitchRateDegSec: number;
  pitchDeg: number;
  rollDeg: number;
  isPaused: boolean;
  isReplay: boolean;
  fuelKg: number | null;
  /** It burnt fuel, and does so no more. What moves it now is a ship, the wind or a tractor. */
  isShutDown: boolean;
}

/** Some aircraft tell of their fuel but now and then. */
const SHUT_DOWN_AFTER_S = 10;

/** The moments in which the aircraft really flies. */
export const isFlown = ({ isPaused, isReplay }: RecorderFrame) => !isPaused && !isReplay;

/** A helicopter that hovers is not. */
export const isAtRest = ({ isOnGround, speedMs }: RecorderFrame) => isOnGround && speedMs < 1;

/** Tells from the fuel whether the engines are off again. Gliders and electric aircraft burn none. */
function createEngineWatch() {
  let previous = { simTimeS: 0, fuelKg: 0 };
  let burntAtS = Number.POSITIVE_INFINITY;

  return function isShutDown(simTimeS: number, fuelKg: number): boolean {
    // The clock goes back when a flight is loaded.
    if (simTimeS < previous.simTimeS) burntAtS = Number.POSITIVE_INFINITY;
    else if (fuelKg < previous.fuelKg) burntAtS = simTimeS;
    previous = { simTimeS, fuelKg };
    return simTimeS - burntAtS >= SHUT_DOWN_AFTER_S;
  };
}

/**
 * Puts the values that the simulator sends one by one together: a frame for each tick of its flight
 * clock, once everything is known that a frame can't do without.
 */
export function createFrameSampler(now: () => number) {
  const values = new Map<string, number>();
  const isShutDown = createEngineWatch();

  function frameAt(simTimeS: number): RecorderFrame | null {
    const read = (role: keyof typeof RECORDER_DATAREFS) => values.get(RECORDER_DATAREFS[role]);
    const isOn = (role: keyof typeof RECORDER_DATAREFS) => (read(role) ?? 0) >= 0.5;
    const latitude = read('latitude');
    const longitude = read('longitude');
    const altitudeM = read('elevation');
    const heightM = read('agl');
    const speedMs = read('groundspeed');
    const headingDeg = read('heading');
    if (
      latitude === undefined ||
      longitude === undefined ||
      altitudeM === undefined ||
      heightM === undefined ||
      speedMs === undefined ||
      headingDeg === undefined ||
      read('onGroundAny') === undefined
    ) {
      return null;
    }
    return {
      simTimeS,
      at: now(),
      position: { latitude, longitude },
      altitudeM,
      heightM,
      speedMs,
      headingDeg,
      verticalSpeedFpm: read('verticalSpeed') ?? 0,
      gNormal: read('gNormal') ?? 1,
      isOnGround: isOn('onGroundAny'),
      isAllOnGround: isOn('onGroundAll'),
      pitchRateDegSec: read('pitchRate') ?? 0,
      pitchDeg: read('pitch') ?? 0,
      rollDeg: read('roll') ?? 0,
      isPaused: isOn('paused'),
      isReplay: isOn('replay'),
      fuelKg: read('fuelTotal') ?? null,
      isShutDown: isShutDown(simTimeS, read('fuelTotal') ?? 0),
    };
  }

  return {
    update(name: string, value: number | number[]): RecorderFrame | null {
      const latest = typeof value === 'number' ? value : value[0];
      if (latest === undefined || !Number.isFinite(latest)) return null;
      values.set(name, latest);
      return name === RECORDER_DATAREFS.flightTime ? frameAt(latest) : null;
    },
    reset: () => values.clear(),
  };
}
