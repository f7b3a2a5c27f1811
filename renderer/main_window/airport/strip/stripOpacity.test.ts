/*
 * Checks the opacity control from the wheel's turn to the stored value: the size of a step, the
 * limits in the store, and which messages the schema accepts.
 */
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { wheelOpacityStep } from '@app/ui/onCtrlWheelOpacity';
import { expect, test } from 'vitest';
import { applyStripOpacityDelta, stripOpacityChange } from './stripOpacity';

// The step isn't simply proportional: 4 pixels still give 0.01, and 400 give no more than 0.1.
// toBeCloseTo compares to two decimals by default.
test.each([
  ['a notch down', { deltaY: 100, deltaMode: 0 }, -0.05],
  ['three lines down', { deltaY: 3, deltaMode: 1 }, -0.024],
  ['hardly', { deltaY: 4, deltaMode: 0 }, -0.01],
  ['far up', { deltaY: -400, deltaMode: 0 }, 0.1],
])('the wheel turned %s changes the opacity by a step', (_case, turn, step) => {
  expect(wheelOpacityStep({ ctrlKey: true, ...turn })).toBeCloseTo(step);
  expect(wheelOpacityStep({ ctrlKey: false, ...turn })).toBe(0);
});

test('strip and map keep opacities of their own, within limits', () => {
  applyStripOpacityDelta({ panel: 'map', delta: -0.05 });
  // Nine steps of 0.1 ask for 0.9 in all, so the strip stops at its lower limit of 0.3.
  for (let turn = 0; turn < 9; turn++) applyStripOpacityDelta({ panel: 'strip', delta: -0.1 });
  expect(useSettingsStore.getState().flightStrip).toMatchObject({
    opacity: 0.3,
    taxiMapOpacity: 0.95,
  });
});

test('other windows can not ask for more than a step', () => {
  const isTaken = (change: object) => stripOpacityChange.safeParse(change).success;
  expect(isTaken({ panel: 'map', delta: 0.1 })).toBe(true);
  expect(isTaken({ panel: 'map', delta: 0.2 })).toBe(false);
  expect(isTaken({ panel: 'chart', delta: 0.1 })).toBe(false);
  // NaN is of type number too, so the type alone wouldn't keep it out of the setting.
  expect(isTaken({ panel: 'map', delta: Number.NaN })).toBe(false);
});
