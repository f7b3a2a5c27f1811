/*
 * Runs wheelSteps over a series of deltas and hands each carry to the next call.
 */
import { expect, test } from 'vitest';
import { wheelSteps } from './wheelSteps';

// 450 holds four whole steps, which are cut to three with nothing carried, so -1000 then starts
// from zero.
test.each([
  ['small turns add up', [40, 40, 40], [0, 0, 1], 0],
  ['a change of direction starts afresh', [40, -40], [0, 0], -40],
  ['a spun wheel is held back', [450, -1000], [3, -3], 0],
  ['a notch is a step', [100, 100], [1, 1], 0],
  ['no turn changes nothing', [40, 0, Number.NaN], [0, 0, 0], 40],
])('%s', (_case, deltas, expectedSteps, expectedCarry) => {
  let carry = 0;
  const steps = deltas.map((delta) => {
    const turn = wheelSteps(carry, delta);
    carry = turn.carry;
    return turn.steps;
  });
  expect({ steps, carry }).toEqual({ steps: expectedSteps, carry: expectedCarry });
});
