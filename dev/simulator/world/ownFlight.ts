import { unitConstants } from '@common/units/unitConstants';
import { ktToMs } from './flightProgram';
import { move } from './motion';
import { homeFlight, type PlannedFlight } from './plannedFlight';

/** Small enough for smooth turns, however long ago the last look at the flight was. */
const STEP_S = 0.05;
const FEET_PER_MINUTE = unitConstants.metresPerFoot / 60;

export type OwnFlight = ReturnType<typeof createOwnFlight>;

/** The own aircraft, flown by a pilot who keeps to the plan and then starts over. */
export function createOwnFlight() {
  let { type, start: motion, legs } = homeFlight();
  let legIndex = 0;
  let secondsInLeg = 0;
  let seconds = 0;
  let engineSeconds = 0;

  function start(planned: PlannedFlight): void {
    ({ type, start: motion, legs } = planned);
    legIndex = 0;
    secondsInLeg = 0;
    seconds = 0;
    engineSeconds = 0;
  }

  function step(): void {
    const leg = legs[legIndex];
    if (!leg) {
      start(homeFlight());
      return;
    }
    const limits = { liftOffMs: ktToMs(type.liftOffKt), climbMs: type.climbFpm * FEET_PER_MINUTE };
    motion = move(motion, leg.aim(motion), limits, STEP_S);
    seconds += STEP_S;
    if (!leg.enginesOff) engineSeconds += STEP_S;
    secondsInLeg += STEP_S;
    if (leg.isDone(motion, secondsInLeg)) {
      legIndex++;
      secondsInLeg = 0;
    }
  }

  let dueS = 0;
  return {
    start,
    advance(elapsedS: number): void {
      for (dueS += elapsedS; dueS >= STEP_S; dueS -= STEP_S) step();
    },
    now: () => ({ type, motion, seconds, engineSeconds }),
  };
}
