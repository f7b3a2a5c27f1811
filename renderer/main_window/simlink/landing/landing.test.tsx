// @vitest-environment happy-dom
import { initI18n } from '@app/locales/i18n';
import { onMap } from '@app/map/testOnMap';
import { useLiveFlightStore } from '@app/stores/useLiveFlightStore';
import { LANDING_RATING_BANDS, ratingBarPercent } from '@app/ui/landingRatings';
import { TooltipProvider } from '@app/ui/Tooltip';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import i18next from 'i18next';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { MotionGlobalConfig } from 'motion/react';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { LandingReportCard } from './LandingReportCard';
import { joinRates, landingRunwayText, landingStats, touchdownPositionText } from './landingTexts';
import { sketchTrack } from './sketchTrack';
import { testLanding } from './testLanding';

beforeAll(async () => {
  vi.stubGlobal('appAPI', { isRemoteClient: false });
  // The tests below compare English texts, so the translations have to be loaded before the first
  // of them renders or formats anything.
  await initI18n();
  MotionGlobalConfig.skipAnimations = true;
});
afterEach(() => {
  vi.useRealTimers();
  cleanup();
  // The store outlives a test, and a landing left in it would show in the next card.
  useLiveFlightStore.getState().dismissLanding();
});

const { t } = i18next;
const valuesOf = (report: typeof testLanding) => landingStats(t, report).map(({ value }) => value);

test('a landing is told with its place on the runway, as far as that is known', () => {
  expect(landingRunwayText(t, testLanding)).toBe('EKZH Runway 04R');
  expect(touchdownPositionText(t, testLanding)).toBe(
    '20 m short of the threshold, 3.4 m left of centreline',
  );
  // The fixture's figures after rounding: 1.234 becomes 1.23, 3.14 becomes 3.1 and 2.04 becomes
  // 2.0.
  const common = ['1.23 g', '3.1°', 'Good, a little late', '2.0 s', '0'];
  // With a runway the nose rate stays out, although the fixture has one. The offset of −3.4 loses
  // its sign to the word "left", while the distance keeps it.
  expect(valuesOf(testLanding)).toEqual([...common, '−20 m', '3.4 m left']);

  // Without a runway the nose rate takes the place of the two runway figures, −1.26 rounded to
  // −1.3; when that is null too, only the common five are left.
  const elsewhere = { ...testLanding, runway: null };
  expect(landingRunwayText(t, elsewhere)).toBe('Runway not identified');
  expect(touchdownPositionText(t, elsewhere)).toBeNull();
  expect(valuesOf(elsewhere)).toEqual([...common, '−1.3°/s']);
  expect(valuesOf({ ...elsewhere, noseRateDegSec: null })).toEqual(common);
});

test('of a touchdown that nobody saw, only the place is told', () => {
  // A null rate is what marks a touchdown that nobody saw; the runway is kept and still has to be
  // shown.
  const report = { ...testLanding, touchdownRateFpm: null, rating: null };
  const card = (
    <TooltipProvider>
      <LandingReportCard />
    </TooltipProvider>
  );
  render(card, onMap({} as MapLibreMap));
  act(() => useLiveFlightStore.getState().applyEvent({ type: 'landing', flightId: 'a', report }));
  expect(screen.getByText('Touchdown not measured')).toBeTruthy();
  expect(screen.getByText('EKZH Runway 04R')).toBeTruthy();
  expect(screen.queryByText('Peak g')).toBeNull();
  expect(screen.queryByRole('button', { name: 'Copy as image' })).toBeNull();
  // A rate that is missing keeps its place in the row as a dash, so the others don't move up.
  expect(joinRates([-120, null])).toBe('−120, —');
});

test('the scale of ratings ends where no landing is worse', () => {
  expect(LANDING_RATING_BANDS.map(({ toFpm }) => toFpm)).toEqual([125, 250, 350, 600, 750]);
  expect(ratingBarPercent(0)).toBe(0);
  // The bar runs to the last limit: 125 of 750 is 16.67 percent, and −800 lies beyond it and stops
  // at 100.
  expect(ratingBarPercent(-125)).toBeCloseTo(16.67, 2);
  expect(ratingBarPercent(-800)).toBe(100);
});

// Crossing the date line, −177 counts as 183, so the track is 4 degrees wide, or 2 after shrinking
// by cos 60° = 0.5, and 2 high. Margins of 6 leave 100 by 50 pixels, and the smaller scale, 25 per
// degree, wins. The sketch is thus 50 by 50 and centred: left is 31 and top 6, which puts the
// southern start at (31, 56) and the end at (81, 6).
test('a track is sketched north up, at the scale that fits', () => {
  // At 60° north a degree of longitude is half as long as one of latitude.
  expect(
    sketchTrack(
      [
        [59, 179],
        [61, -177],
      ],
      112,
      62,
    ),
  ).toEqual([
    [31, 56],
    [81, 6],
  ]);
});

test('the card goes after a while, but never under the pointer', () => {
  // The fake clock also moves along with real time, so whatever waits for a timer without the test
  // advancing it is not stuck.
  vi.useFakeTimers({ shouldAdvanceTime: true });
  const landed = () => useLiveFlightStore.getState().landing;
  const card = (
    <TooltipProvider>
      <LandingReportCard />
    </TooltipProvider>
  );
  render(card, onMap({} as MapLibreMap));
  act(() =>
    useLiveFlightStore
      .getState()
      .applyEvent({ type: 'landing', flightId: 'a', report: testLanding }),
  );
  const shown = screen.getByRole('status');
  fireEvent.pointerEnter(shown);
  // Longer than the 45 seconds that a card gets without a pointer on it, so only the pointer can
  // be what keeps it.
  act(() => void vi.advanceTimersByTime(60_000));
  expect(landed()).not.toBeNull();
  fireEvent.pointerLeave(shown);
  // The time is long up by now, so the card goes as soon as the pointer has left.
  act(() => void vi.advanceTimersByTime(1));
  expect(landed()).toBeNull();

  act(() =>
    useLiveFlightStore
      .getState()
      .applyEvent({ type: 'landing', flightId: 'a', report: testLanding }),
  );
  // A second landing gets the full time again: it is still there after 44 seconds and gone after
  // 45.
  act(() => void vi.advanceTimersByTime(44_000));
  expect(landed()).not.toBeNull();
  act(() => void vi.advanceTimersByTime(1_000));
  expect(landed()).toBeNull();
});
