/*
 * Checks with tables of examples how report text becomes categories, visibilities, ceilings and
 * flight categories, and how a whole feed is filtered, sorted and aged. The scan's tests pass a
 * fixed time, so ages don't depend on the real clock. Flight categories take a path of their own,
 * through parseMetarReport instead of classifyMetar.
 */
import { expect, test } from 'vitest';
import { flightCategory } from './metar/flightCategory';
import { parseMetarReport } from './metar/parseMetarReport';
import { classifyMetar } from './scan/classifyMetar';
import { currentReports, scanMetarFeed, stationsWithCategory } from './scan/scanMetarFeed';
import { formatStatuteMiles } from './statuteMiles';

/**
 * Half past midnight on 1 August 2026, so that a report of 312350Z belongs to the day and the
 * month before and is still only 40 minutes old.
 */
const NOW = Date.UTC(2026, 7, 1, 0, 30);
const classify = (body: string) => classifyMetar(`KBOS 010020Z ${body}`, NOW);

test.each([
  ['27015KT 1/4SM -SN BLSN FZFG VV001', ['snow', 'fog', 'freezing', 'lowVisibility', 'lowCeiling']],
  ['27015G25KT 9999 +TSRA BKN020CB', ['heavyPrecipitation', 'thunderstorm', 'strongWind']],
  ['27024KT 9999 SHGS BLDU FEW003', ['severe', 'dustSand']],
  ['27015KT 9999 TSRAGR', ['thunderstorm', 'severe']],
  ['27015KT 9999 -RASN', ['snow']],
  ['27015KT 9999 +SHRASNGS', ['snow', 'heavyPrecipitation', 'severe']],
  ['27015KT 9999 -FZRASN VCTS +FC', ['snow', 'freezing', 'thunderstorm', 'severe']],
  // What is over is no weather, and neither is a shower that nobody names.
  ['27015KT 9999 RETSRA REFZRA VCSH NSC', ['clear']],
  ['27015KT 9999 NSC', ['clear']],
  ['27015KT CAVOK', ['clear']],
  ['27030KT CAVOK', ['strongWind']],
  ['240P99KT 9999 NSC', ['strongWind']],
  // Fine, but nobody says that the sky is clear.
  ['27015KT 9999 FEW040', []],
  ['24012G21MPS CAVOK', ['strongWind']],
  // What a report adds at its end is not read.
  ['27010MPS 9999 NSC TEMPO FG', ['clear']],
  ['27015KT 9999 NSC RMK SN', ['clear']],
  ['27015KT 9999 NSC 22/18 Q1012 INTER 0103/0106 0500 +SHRA FG', ['clear']],
  ['27015KT 9999 NSC FM1530 FG', ['clear']],
  ['27015KT 9999 OVC000///', ['lowCeiling']],
  ['27015KT 9999 BKN004CB', ['lowCeiling']],
])('%s is %j', (body, categories) => {
  // The order counts too: first the weather in the order of its table, then low visibility, low
  // ceiling and strong wind.
  expect(classify(body)?.categories).toEqual(categories);
});

// Expected metres take 1609.34 to the mile: 1 1/2SM is 1 from the word before plus 1/2, so
// 2414.01. A label shows M as "<" but leaves out P. In the last row 0800 is the first word, where
// four digits are not read as metres.
test.each([
  ['27015KT 1 1/2SM', '1 1/2SM', 2414.01],
  ['27015KT M1/4SM', '<1/4SM', 402.335],
  ['27015KT P6SM', '6SM', 9656.04],
  ['27015KT 0800', '0800m', 800],
  ['27015KT M0400', '<0400m', 400],
  ['27015KT P5000', '5000m', 5000],
  ['27015KT 4000M', '4000m', 4000],
  ['27015KT 0300NDV', '0300m', 300],
  ['27015KT 20KM', '20KM', 20_000],
  ['27015KT CAVOK', 'CAVOK', 9999],
  ['0800 27015KT', null, null],
])('%s has a visibility of %s', (body, label, metres) => {
  const report = classify(body);
  expect(report?.visibilityLabel).toBe(label);
  // toBeCloseTo compares numbers only, so a missing visibility needs its own check.
  if (metres === null) expect(report?.visibilityMetres).toBeNull();
  else expect(report?.visibilityMetres).toBeCloseTo(metres, 2);
});

test.each([
  [3, '3'],
  [0.75, '3/4'],
  [2.625, '2 5/8'],
  [0.1875, '3/16'],
  [1.1, '1.1'],
  [0.333333, '0.33'],
])('%d miles are written %s', (miles, text) => {
  expect(formatStatuteMiles(miles)).toBe(text);
});

// The order of the layers doesn't matter, and FEW is no ceiling however low it lies.
test('the lowest closed layer is the ceiling', () => {
  expect(classify('27015KT 9999 FEW002 OVC010 BKN004')?.ceilingFeet).toBe(400);
  expect(classify('27015KT 9999 FEW003')?.ceilingFeet).toBeNull();
});

// EDDH is 95 minutes old and EDDK 70 minutes ahead, so neither is current. EDDS has no category,
// EDDW lacks the Z of its time, and EDDN has nothing after it.
test('a feed keeps its current reports that tell of some weather', () => {
  const feed = [
    'EDDM 312350Z 27015KT 0800 FG',
    'EDDF 010020Z 27015KT 0800 FG',
    'EDDB 010020Z 27015KT 0300 FG',
    'EDDC 010020Z 27015KT FG',
    'EDDH 312255Z 27015KT 0800 FG',
    'EDDK 010140Z 27015KT 0800 FG',
    'EDDS 010020Z 27015KT 9999 FEW040',
    'EDDW 010020 27015KT 0800 FG',
    'EDDN 010020Z',
    '',
  ].join('\n');
  const reports = scanMetarFeed(feed, NOW);
  const fog = stationsWithCategory(reports, 'fog');
  // 300 m comes before 800 m; of the two with 800 m the one 10 minutes old precedes the one of 40.
  // EDDC tells of fog without a visibility and so sorts last.
  expect(fog.map(({ icao, ageMinutes }) => [icao, ageMinutes])).toEqual([
    ['EDDB', 10],
    ['EDDF', 10],
    ['EDDM', 40],
    ['EDDC', 10],
  ]);

  // EDDM would now be 115 minutes old and drops out. The rest keep the order of the feed, since
  // currentReports doesn't sort.
  const later = currentReports(reports, NOW + 75 * 60_000);
  expect(later.map(({ icao, ageMinutes }) => [icao, ageMinutes])).toEqual([
    ['EDDF', 85],
    ['EDDB', 85],
    ['EDDC', 85],
  ]);
});

// Many rows sit on either side of a limit, such as BKN030 and BKN031 or 5SM and 6SM, so a
// comparison that gains or loses its equal sign shows up here.
test.each([
  ['10SM BKN030', 'MVFR'],
  ['10SM BKN031', 'VFR'],
  ['5SM CLR', 'MVFR'],
  ['6SM CLR', 'VFR'],
  ['10SM OVC009', 'IFR'],
  ['4000 NSC', 'IFR'],
  // One mile and three, as many stations write them.
  ['1SM NSC', 'IFR'],
  ['1600 NSC', 'IFR'],
  ['3SM NSC', 'MVFR'],
  ['4800 NSC', 'MVFR'],
  ['1/2SM CLR', 'LIFR'],
  ['9999 VV002', 'LIFR'],
  ['CAVOK', 'VFR'],
  ['20KM FEW040', 'VFR'],
  // Fog on the ground, and visibilities as few stations write them.
  ['9999 OVC000', 'LIFR'],
  ['9999 BKN000///', 'LIFR'],
  ['M0400 NSC', 'LIFR'],
  ['P5000 NSC', 'MVFR'],
  ['4000M NSC', 'IFR'],
  // What a report leaves out is no good weather, but can't make the worst better.
  ['', null],
  ['10SM', null],
  ['FEW040', null],
  ['9999 // //////', null],
  ['9999 FEW030 BKN///', null],
  ['0050 FG VV///', 'LIFR'],
  ['//// OVC004', 'LIFR'],
  // What is to come, or was remarked, is not the weather now.
  ['CAVOK NOSIG', 'VFR'],
  ['CAVOK FM1530 0200 FG OVC001', 'VFR'],
  ['CAVOK 08/05 Q1013 0200 FG OVC001', 'VFR'],
  [`CAVOK RMK ${'AO2 SLP134 T00830050 '.repeat(3000)}`, 'VFR'],
])('"%.40s" allows %s', (part, category) => {
  // The part stands between wind and temperature, so even an empty one leaves a report with both.
  const metar = parseMetarReport(`KBOS 010020Z 27015KT ${part} 08/05`);
  expect(metar && flightCategory(metar)).toBe(category);
});
