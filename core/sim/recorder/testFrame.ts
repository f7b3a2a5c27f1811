import type { RecorderFrame } from './recorderFrame';

/** An aircraft that stands on the ground, but for what a test says. */
export const frame = (changes: Partial<RecorderFrame>): RecorderFrame => {
  const isOnGround = changes.isOnGround ?? (changes.heightM ?? 0) <= 0;
  return {
    simTimeS: 0,
    at: 1000 * (changes.simTimeS ?? 0),
    position: { latitude: 50, longitude: 10 },
    altitudeM: 100,
    heightM: 0,
    speedMs: 0,
    headingDeg: 0,
    verticalSpeedFpm: 0,
    gNormal: 1,
    isOnGround,
    isAllOnGround: isOnGround,
    pitchRateDegSec: 0,
    pitchDeg: 0,
    rollDeg: 0,
    isPaused: false,
    isReplay: false,
    fuelKg: null,
    isShutDown: false,
    ...changes,
  };
};
