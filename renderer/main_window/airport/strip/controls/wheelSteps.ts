import { clamp } from '@common/math/clamp';

/** How far the wheel turns for one step of a knob: a notch of a mouse. */
const STEP_DELTA = 100;
/** One event turns a knob no further, however hard the wheel was spun. */
const MAX_STEPS = 3;

interface WheelTurn {
  /** Positive where the wheel turned down. */
  steps: number;
  /** What is left for the next event. */
  carry: number;
}

/** The whole steps in what the wheel has turned by now. A change of direction starts afresh. */
export function wheelSteps(carry: number, delta: number): WheelTurn {
  if (delta === 0 || !Number.isFinite(delta)) return { steps: 0, carry };
  const turned = Math.sign(carry) === Math.sign(delta) ? carry + delta : delta;
  const steps = Math.trunc(turned / STEP_DELTA);
  return steps === 0
    ? { steps: 0, carry: turned }
    : { steps: clamp(steps, -MAX_STEPS, MAX_STEPS), carry: 0 };
}
