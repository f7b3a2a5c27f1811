import type { Position } from '@common/geo/position';
import type { RecorderFrame } from './recorderFrame';
import { frame } from './testFrame';

/**
 * Flights that are made up of stretches, so that their truth is known: how fast each touchdown was,
 * when the aircraft moved and where it was at any moment.
 */
export interface Stretch {
  seconds: number;
  speedMs: number;
  /** Above the ground, so many seconds into the stretch. */
  heightM: (seconds: number) => number;
  /** Where it matters. */
  position?: Position;
}

const METRES_PER_SECOND_PER_FPM = 0.00508;
const APPROACH_MS = 60;

export const stand = (seconds: number, position?: Position): Stretch => ({
  ...roll(seconds, 0),
  ...(position && { position }),
});
export const roll = (seconds: number, speedMs = 8): Stretch => ({
  seconds,
  speedMs,
  heightM: () => 0,
});

/** Evenly from one height to another. */
export const fly = (
  seconds: number,
  fromM: number,
  toM = fromM,
  speedMs = APPROACH_MS,
): Stretch => ({
  seconds,
  speedMs,
  heightM: (passedS) => fromM + ((toM - fromM) * passedS) / seconds,
});

/**
 * Down to a touchdown of so many feet per minute, all the while pulled up (or dropped, where negative)
 * by so many metres per second squared.
 */
export function comeDown(
  fpm: number,
  { fromM = 10, pullMs2 = 0, speedMs = APPROACH_MS } = {},
): Stretch {
  const sinkMs = fpm * METRES_PER_SECOND_PER_FPM;
  const heightBefore = (leftS: number) => sinkMs * leftS + (pullMs2 * leftS ** 2) / 2;
  const seconds =
    pullMs2 === 0
      ? fromM / sinkMs
      : (Math.sqrt(sinkMs ** 2 + 2 * pullMs2 * fromM) - sinkMs) / pullMs2;
  return { seconds, speedMs, heightM: (passedS) => heightBefore(seconds - passedS) };
}

/** Thrown back into the air, and down again as fast as it left the ground. */
export function bounce(fpm: number, fallMs2 = 3): Stretch {
  const upMs = fpm * METRES_PER_SECOND_PER_FPM;
  return {
    seconds: (2 * upMs) / fallMs2,
    speedMs: APPROACH_MS,
    heightM: (passedS) => upMs * passedS - (fallMs2 * passedS ** 2) / 2,
  };
}

interface Telling {
  /** Seconds on the simulator's clock from one frame to the next: more while its time runs faster. */
  everyS?: number;
  /** When the first frame comes, so that touchdowns fall anywhere between two. */
  fromS?: number;
  /** Stretches of time of which nothing is heard. */
  missing?: [fromS: number, toS: number][];
  /** What all frames have in common. */
  common?: Partial<RecorderFrame>;
}

/** What the simulator tells of a flight. Its landing gear is stiff: on the ground, heights end. */
export function framesOf(
  stretches: readonly Stretch[],
  { everyS = 0.1, fromS = 0, missing = [], common }: Telling = {},
): RecorderFrame[] {
  const frames: RecorderFrame[] = [];
  let beganS = 0;
  let simTimeS = fromS;
  for (const { seconds, speedMs, heightM, position } of stretches) {
    for (; simTimeS < beganS + seconds; simTimeS += everyS) {
      if (missing.some(([gapFromS, gapToS]) => simTimeS > gapFromS && simTimeS < gapToS)) continue;
      frames.push(
        frame({
          simTimeS,
          at: Math.round((1000 * simTimeS * 0.1) / everyS),
          speedMs,
          heightM: heightM(simTimeS - beganS),
          ...common,
          ...(position && { position }),
        }),
      );
    }
    beganS += seconds;
  }
  return frames;
}
