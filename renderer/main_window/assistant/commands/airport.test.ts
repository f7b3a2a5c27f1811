/*
 * Checks, with a clock that the test controls, that a weather report is withheld from the
 * assistant once it is too old.
 */
import { testMetar } from '@app/weather/metar/testMetar';
import { afterEach, expect, test, vi } from 'vitest';
import { airportCommands } from './airport';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('an assistant is given no old report as the present weather', async () => {
  vi.useFakeTimers({ now: Date.UTC(2026, 2, 1, 12) });
  const metar = testMetar('EDDF', '25012KT CAVOK 12/06 Q1013');
  vi.stubGlobal('airportAPI', {
    fetchMetar: async () => ({ data: `METAR ${metar}\n`, error: null }),
    fetchTaf: async () => ({ data: 'TAF EDDF 011100Z 0112/0218 25012KT CAVOK\n', error: null }),
  });
  const ask = () => airportCommands.get_weather_report({ icao: 'EDDF' });
  const taf = expect.stringMatching(/^TAF EDDF/);
  expect(await ask()).toMatchObject({ data: { metar: `METAR ${metar}`, taf } });
  // The stubbed service goes on giving the same METAR, which is now over an hour and a half old
  // and becomes null. The TAF is not checked for age and stays.
  vi.advanceTimersByTime(91 * 60_000);
  expect(await ask()).toMatchObject({ data: { metar: null, taf } });
});
