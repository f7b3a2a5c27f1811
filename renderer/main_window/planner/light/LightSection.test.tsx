// @vitest-environment happy-dom
import { useAppClockTicker } from '@app/map/sky/useAppClockTicker';
import { useSolarClockStore } from '@app/map/sky/useSolarClockStore';
import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { LightSection } from './LightSection';

afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

/**
 * In June London is an hour ahead of UTC and Paris two, so noon here reads 13:00 at the departure.
 */
const NOON = Date.UTC(2026, 5, 21, 12);
const london = { icao: 'EGLL', latitude: 51.5, longitude: -0.5 };
const paris = { icao: 'LFPG', latitude: 49, longitude: 2.5 };
const route = [london, paris];

function Screen() {
  useAppClockTicker();
  return (
    <LightSection departure={london} arrival={paris} routePoints={route} enRouteMinutes={60} />
  );
}

test("the map's sun follows the flight while the section is open, and then the clock again", () => {
  vi.useFakeTimers({ now: NOON });
  // Real time makes the section start from the current minute; otherwise the store's own time of
  // day would set the takeoff.
  useLaunchStore.setState({ useRealWorldTime: true });
  render(<Screen />);
  const sunTime = () => useSolarClockStore.getState().timeMs;
  const toggle = () =>
    fireEvent.click(screen.getByRole('button', { name: 'planBuilder.sections.light' }));
  toggle();
  const field = screen.getByRole<HTMLInputElement>('textbox');
  expect(field.value).toBe('13:00');

  fireEvent.change(field, { target: { value: '2330' } });
  fireEvent.keyDown(field, { key: 'Enter' });
  // 23:30 in London is 22:30 UTC; an hour on the way ends at 23:30 UTC, which is 01:30 in Paris,
  // on the next day.
  const takeoff = Date.UTC(2026, 5, 21, 22, 30);
  act(() => vi.advanceTimersByTime(3000));
  expect(sunTime()).toBe(takeoff);
  expect(screen.getByText('01:30')).toBeTruthy();

  toggle();
  act(() => vi.advanceTimersByTime(1000));
  // Closing has ended the preview, and the ticking clock now stands 3000 + 1000 ms past noon.
  expect(sunTime()).toBe(NOON + 4000);
});
