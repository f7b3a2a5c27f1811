// @vitest-environment happy-dom
import { initI18n } from '@app/locales/i18n';
import { cleanup, render, screen } from '@testing-library/react';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { testOfp } from '../testOfp';
import { SimbriefWeather } from './SimbriefWeather';

beforeAll(() => initI18n());
afterEach(() => {
  cleanup();
  // The fake clock would otherwise stay in force for the next case.
  vi.useRealTimers();
});

test.each([
  ['2026-03-10T14:00Z', '3 hr. ago'],
  // On the same day of another month.
  ['2026-05-10T14:00Z', '3/10/26'],
])('at %s the report of a briefing says that it is of %s', (now, age) => {
  vi.useFakeTimers({ now: new Date(now) });
  // Months count from 0 in Date.UTC, so this is 10 March at 11:30. The report of 11:20 is then 2
  // hours 40 minutes old at 14:00, which rounds to 3.
  const ofp = testOfp({ params: { time_generated: String(Date.UTC(2026, 2, 10, 11, 30) / 1000) } });
  ofp.origin.metar = 'EDDB 101120Z 25012KT CAVOK 12/06 Q1013';
  render(<SimbriefWeather ofp={ofp} />);
  expect(screen.getByText(age)).toBeTruthy();
});
