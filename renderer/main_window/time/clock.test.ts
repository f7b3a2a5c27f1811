/*
 * Checks when the clock follows the simulator and when it falls back to the computer, and how a
 * moment is written in UTC and in a named zone.
 */
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import { expect, test } from 'vitest';
import { formatClockTime } from './formatClockTime';
import { currentSimClock } from './simClock';

/**
 * Months count from 0, so this is noon on 4 July. The simulator's time takes only the year from
 * it.
 */
const NOW = Date.UTC(2026, 6, 4, 12);

test("the simulator's clock counts while it is connected and complete", () => {
  const { setConnected, setState, setSilent } = useXPlaneStateStore.getState();
  setState({ simZuluTimeSec: 3_600, simDayOfYear: 31 });
  expect(currentSimClock(NOW)).toMatchObject({ timeMs: NOW, source: 'system' });

  setConnected(true);
  // Days of the year count from 0: day 31 is 1 February, and 3600 seconds make it 01:00.
  const simTime = { timeMs: Date.UTC(2026, 1, 1, 1), source: 'sim' };
  expect(currentSimClock(NOW)).toEqual({ ...simTime, isStale: false });
  setSilent();
  expect(currentSimClock(NOW)).toEqual({ ...simTime, isStale: true });

  // Without the day the time can't be worked out, so the computer's clock is used although the
  // connection stands.
  setState({ simZuluTimeSec: 3_600 });
  expect(currentSimClock(NOW)).toMatchObject({ timeMs: NOW, source: 'system' });
});

test('a clock reads 00 at midnight, in the zone it is asked for', () => {
  const midnight = Date.UTC(2026, 0, 1);

  expect(formatClockTime(midnight, 'zulu', 'Asia/Tokyo')).toBe('00:00:00');
  expect(formatClockTime(midnight, 'local', 'Asia/Tokyo')).toBe('09:00:00');
});
