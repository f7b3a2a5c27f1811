/*
 * Feeds the frame sampler values one by one, as the simulator would, and checks when a frame comes
 * out and what it holds. The second test follows the fuel through one flight and into the next.
 */
import { expect, test } from 'vitest';
import { RECORDER_DATAREFS } from './recorderDatarefs';
import { createFrameSampler } from './recorderFrame';

test('each tick of the clock makes a frame once enough is known', () => {
  const { update, reset } = createFrameSampler(() => 5000);
  const tick = (seconds: number) => update(RECORDER_DATAREFS.flightTime, seconds);
  // The ground contact is needed too but left out here, so even the tick after the last of these
  // gives no frame.
  const needed = ['latitude', 'longitude', 'elevation', 'agl', 'groundspeed', 'heading'] as const;
  needed.forEach((role, index) => {
    expect(update(RECORDER_DATAREFS[role], [index + 0.5, 99])).toBeNull();
    expect(tick(1)).toBeNull();
  });
  // 0.5 is the least that counts as on. The two useless heights after it are ignored, so the 3.5
  // from the loop stays.
  update(RECORDER_DATAREFS.onGroundAny, 0.5);
  update(RECORDER_DATAREFS.agl, Number.NaN);
  update(RECORDER_DATAREFS.agl, []);
  expect(tick(2)).toMatchObject({
    simTimeS: 2,
    at: 5000,
    position: { latitude: 0.5, longitude: 1.5 },
    heightM: 3.5,
    isOnGround: true,
    isAllOnGround: false,
    gNormal: 1,
    fuelKg: null,
  });
  expect(tick(Number.POSITIVE_INFINITY)).toBeNull();
  reset();
  expect(tick(3)).toBeNull();
});

test('engines are off when they burn no more, and not where they never did', () => {
  const { update } = createFrameSampler(() => 0);
  for (const role of ['latitude', 'longitude', 'elevation', 'agl', 'groundspeed'] as const) {
    update(RECORDER_DATAREFS[role], 0);
  }
  update(RECORDER_DATAREFS.heading, 0);
  update(RECORDER_DATAREFS.onGroundAny, 1);
  // The burn seen at 61 s makes it shut down at 71, ten seconds later. Filling up at 80 is no
  // burn, but the drop at 81 is and starts the wait anew. When the clock goes back, the lower fuel
  // must not count as burnt, or 20 s would read as shut down.
  const told: [simTimeS: number, fuelKg: number, isShutDown: boolean][] = [
    [0, 100, false],
    [60, 100, false],
    [61, 99, false],
    [70, 99, false],
    [71, 99, true],
    [80, 500, true],
    [81, 499, false],
    // Another flight is loaded.
    [0, 80, false],
    [20, 80, false],
  ];
  const heard = told.map(([simTimeS, fuelKg]) => {
    // Fuel goes first, because the clock's tick builds the frame from what is known by then.
    update(RECORDER_DATAREFS.fuelTotal, fuelKg);
    return update(RECORDER_DATAREFS.flightTime, simTimeS)?.isShutDown;
  });
  expect(heard).toEqual(told.map(([, , isShutDown]) => isShutDown));
});
