/*
 * Feeds short METAR reports through the real parser and checks the wind, precipitation and fog
 * that are drawn from them.
 */
import { parseMetarReport } from '@app/weather/metar/parseMetarReport';
import { expect, test } from 'vitest';
import { groundWeatherFromMetar, hasStreaks } from './groundWeather';

const weatherOf = (report: string) =>
  groundWeatherFromMetar(parseMetarReport(`ESSA 101220Z ${report} 02/01 Q1010`));

// Each row lists just the fields it is about. Snow wins over rain, 10 m/s becomes 19 knots, and
// weather nearby (VC) or recent (RE) doesn't count.
test.each([
  ['27015KT 9999 -SN BKN010', { windFromDeg: 270, windKt: 15, precip: 'snow', fog: 0 }],
  ['27015KT 9999 -RA SN BKN010', { precip: 'snow' }],
  ['09009KT 9999 -TSRAGS FEW030CB', { precip: 'rain' }],
  ['27010MPS 9999 RA BKN010', { windKt: 19, precip: 'rain' }],
  ['VRB03KT 9999 SN BKN010', { windFromDeg: null, windKt: 3 }],
  ['00000KT CAVOK', { windFromDeg: null, windKt: 0, precip: 'none', fog: 0 }],
  ['00000KT 9999 BR SCT030', { fog: 0.4 }],
  ['00000KT 0500 FG VV001', { fog: 1 }],
  ['00000KT 9999 VCFG VCSH RERA SCT030', { precip: 'none', fog: 0 }],
])('%s is seen as it is at the field', (report, seen) => {
  expect(weatherOf(report)).toMatchObject(seen);
});

test('bad visibility is fog of its own, and a light breeze leaves no traces', () => {
  // (6000 − 3000) / (6000 − 800) is about 0.577, without any fog named.
  expect(weatherOf('00000KT 3000 SCT030').fog).toBeCloseTo(0.58, 2);
  expect(hasStreaks(weatherOf('27003KT CAVOK'))).toBe(false);
  expect(hasStreaks(weatherOf('27004KT CAVOK'))).toBe(true);
});
