// @vitest-environment happy-dom
import { initI18n } from '@app/locales/i18n';
import { useLiveFlightStore } from '@app/stores/useLiveFlightStore';
import { TooltipProvider } from '@app/ui/Tooltip';
import type { FlightDetail, TrackPoint } from '@common/sim/flights';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeAll, expect, test } from 'vitest';
import { formatClockDuration } from './formatClockDuration';
import { ReplayControls } from './ReplayControls';

// The bar is found by its English labels below, so the texts must be loaded first.
beforeAll(() => initI18n());
afterEach(cleanup);

// Covers a negative duration, and rounding on both sides of a full hour.
test.each([
  [-1, '00:00'],
  [3599.4, '59:59'],
  [3599.6, '1:00:00'],
  [3725, '1:02:05'],
])('%d seconds read %s', (seconds, text) => expect(formatClockDuration(seconds)).toBe(text));

test('the replay is played, sped up, moved and ended from its bar', () => {
  // Two points a minute apart. Both have the same altitude, so the figure shown doesn't depend on
  // where the cursor is between them.
  const track: TrackPoint[] = [
    [5_000, 56, 9, 1234, 100, 90, 0, 0],
    [65_000, 56, 10, 1234, 100, 90, 0, 0],
  ];
  // Reads the store anew at each call; a replay kept from before would not show what a click has
  // changed.
  const replay = () => useLiveFlightStore.getState().replay;
  render(<ReplayControls />, { wrapper: TooltipProvider });
  // Without a replay the bar is not drawn at all.
  expect(screen.queryByRole('slider')).toBeNull();

  const flight = { id: 'a', track, landings: [] } as unknown as FlightDetail;
  act(() => useLiveFlightStore.getState().startReplay(flight));
  expect(screen.getByText('1,234 ft')).toBeTruthy();
  fireEvent.click(screen.getByRole('button', { name: 'Play' }));
  expect(replay()?.playing).toBe(true);

  // After 60 the list of speeds is at its end, so the third click wraps round to 1.
  const speeds = [1, 2, 3, 4].map(() => {
    fireEvent.click(screen.getByRole('button', { name: /playback speed/ }));
    return replay()?.speed;
  });
  expect(speeds).toEqual([15, 60, 1, 4]);

  // The cursor starts at the first point, 5000, and one step of 1000 takes it to 6000. The time of
  // the track must be kept: a bare slider value would give 1000.
  fireEvent.keyDown(screen.getByRole('slider'), { key: 'ArrowRight' });
  expect(replay()?.cursorMs).toBe(6_000);
  fireEvent.click(screen.getByRole('button', { name: 'Stop replay' }));
  expect(replay()).toBeNull();
});
