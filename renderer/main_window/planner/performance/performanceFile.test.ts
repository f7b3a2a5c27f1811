/*
 * Checks that a written performance file reads back the same, has the expected lines, and is
 * refused with the right reason when damaged. One B738 file, written once at load, is the basis of
 * the tests, and the damage is done by replacing text in it.
 */
import { expect, test } from 'vitest';
import { parseLnmPerf, writeLnmPerf } from './performanceFile';
import { builtinPerformance } from './performanceProfile';

/**
 * Months count from 0, so 4 is May. The date is in local time, as the writer prints it.
 */
const HEADER = {
  programName: 'Corvane',
  programVersion: '1.2.3',
  now: new Date(2024, 4, 1, 9, 5),
};
const built = builtinPerformance('B738');
if (!built) throw new Error('There are no figures to test with');
/**
 * The name needs escaping, and the description would turn into a bare "<" if it were decoded once
 * too often. At 6.7 lb per gallon, 6700 lb is written as 1000.0.
 */
const profile = {
  ...built.profile,
  name: 'A&B <test>',
  description: '&lt;',
  fuelAsVolume: true,
  usableFuelLbs: 6700,
};
const file = writeLnmPerf(profile, HEADER);

test('a written profile reads back the same, by volume too', () => {
  const reading = parseLnmPerf(file);
  expect(reading).toMatchObject({
    ok: true,
    profile: { name: 'A&B <test>', description: '&lt;', aircraftType: 'B738', fuelAsVolume: true },
  });
  if (!reading.ok) return;
  expect(reading.profile.usableFuelLbs).toBeCloseTo(6700);
  // The flow is rounded to three decimals in gallons, so it returns with a tiny difference in
  // pounds.
  expect(reading.profile.climb.fuelFlowLbsPerHour).toBeCloseTo(10_463, 1);
  // The file holds −1361.0 for the descent, and reading makes it positive again.
  expect(reading.profile.descent.verticalSpeedFpm).toBe(1361);
});

test('files have the form that other planners expect', () => {
  for (const line of [
    '    <Header>',
    '      <CreationDate>2024-05-01T09:05:00</CreationDate>',
    '      <Name>A&amp;B &lt;test&gt;</Name>',
    '      <UsableFuelLbsGal>1000.0</UsableFuelLbsGal>',
    '        <SpeedKtsTAS>383.6</SpeedKtsTAS>',
    '        <VertSpeedFtPerMin>-1361.0</VertSpeedFtPerMin>',
  ]) {
    expect(file.split('\n')).toContain(line);
  }
  expect(file.endsWith('</LittleNavmap>\n')).toBe(true);
});

test.each([
  ['an element is missing', /<MinRunwayLengthFt>.*\n/, '', 'missingField', 'MinRunwayLengthFt'],
  ['a figure is none', '383.6', 'fast', 'badNumber', 'Climb/SpeedKtsTAS'],
  [
    'a stage is empty',
    /<Cruise>[\s\S]*<\/Cruise>/,
    '<Cruise></Cruise>',
    'missingField',
    'Cruise/SpeedKtsTAS',
  ],
  ['a block is missing', /<Perf>[\s\S]*<\/Perf>/, '', 'missingField', 'Perf'],
])('says where %s', (_, text, replacement, error, field) => {
  // A text pattern replaces its first occurrence, so 383.6 is changed in the climb.
  expect(parseLnmPerf(file.replace(text, replacement))).toEqual({ ok: false, error, field });
});

test('other documents are refused, and unknown surfaces are hard', () => {
  expect(parseLnmPerf('<gpx><trk/></gpx>')).toEqual({ ok: false, error: 'notLnmperf' });
  const runwayOf = (type: string) => {
    const reading = parseLnmPerf(file.replace('>HARD<', `>${type}<`));
    return reading.ok && reading.profile.runwayType;
  };
  expect([runwayOf('grass'), runwayOf('soft')]).toEqual(['HARD', 'SOFT']);
});
