import { expect, test } from 'vitest';
import { RECORDER_DATAREFS } from './recorderDatarefs';
import { createFrameSampler } from './recorderFrame';

test('each tick of the clock makes a frame once enough is known', () => {
  const { update, reset } = createFrameSampler(() => 5000);
  const tick = (seconds: number) => update(RECORDER_DATAREFS.flightTime, seconds);
  const needed = ['latitude', 'longitude', 'elevation', 'agl', 'groundspeed', 'heading'] as const;
  needed.forEach((role, index) => {
    expect(update(RECORDER_DATAREFS[role], [index + 0.5, 99])).toBeNull();
    expect(tick(1)).toBeNull();
  });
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
