/*
 * Writes the sample installation once into a temporary folder and reads it back with the
 * application's own parsers. The first test checks that the folder is accepted and that the
 * parsers report no errors. The second compares the files with one another, since each can be well
 * formed and still name a fix that no other lists. Both tests only read, so they can share the
 * folder and run in either order.
 */
import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { validateXPlanePath } from '@core/navdata/installations/validateXPlanePath';
import { parseAirspaceFile } from '@core/navdata/readers/airspaceFile';
import { parseAtcFile } from '@core/navdata/readers/atcFile';
import { parseEarthAptMeta } from '@core/navdata/readers/earthAptMeta';
import { parseEarthAwy } from '@core/navdata/readers/earthAwy';
import { parseEarthFix } from '@core/navdata/readers/earthFix';
import { parseEarthHold } from '@core/navdata/readers/earthHold';
import { parseEarthNav } from '@core/navdata/readers/earthNav';
import { XPLANE_PATHS } from '@core/navdata/sources/dataPaths';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { createSampleInstallation } from './createSampleInstallation';

let folder: string;
beforeAll(() => {
  folder = mkdtempSync(join(tmpdir(), 'corvane-sample-'));
  createSampleInstallation(folder);
});
afterAll(() => rmSync(folder, { recursive: true }));

const read = (path: string) => readFileSync(join(folder, path), 'utf8');

test('every file is read without a skipped row', () => {
  expect(validateXPlanePath(folder).errors).toEqual([]);
  const results = [
    parseEarthNav(read(XPLANE_PATHS.earthNav)),
    parseEarthFix(read(XPLANE_PATHS.earthFix)),
    parseEarthAwy(read(XPLANE_PATHS.earthAwy)),
    parseEarthHold(read(XPLANE_PATHS.earthHold)),
    parseEarthAptMeta(read(XPLANE_PATHS.earthAptMeta)),
    parseAirspaceFile(read(XPLANE_PATHS.airspaces)),
    parseAtcFile(read(XPLANE_PATHS.atcData)),
  ];
  // A file with no rows could also give no errors, so the count of parsed rows is checked too.
  for (const { errors, stats } of results) {
    expect(errors).toEqual([]);
    expect(stats.parsed).toBeGreaterThan(5);
  }
});

test('airways, holds and procedures lead only to places that exist', () => {
  // Places are keyed by ident and region together, because airway, hold and procedure rows name
  // both.
  const known = new Set([
    ...parseEarthFix(read(XPLANE_PATHS.earthFix)).data.map(
      ({ id, areaCode }) => `${id} ${areaCode}`,
    ),
    ...parseEarthNav(read(XPLANE_PATHS.earthNav)).data.map(({ id, country }) => `${id} ${country}`),
  ]);
  // Splitting at commas puts the fix, its region and its section at indexes 4, 5 and 6. Legs
  // without a fix are blank at index 4, and so are the runway rows. Names starting with "RW" are
  // runway thresholds, which are not written as fixes.
  const procedureFixes = readdirSync(join(folder, XPLANE_PATHS.cifpDir)).flatMap((file) =>
    read(`${XPLANE_PATHS.cifpDir}/${file}`)
      .split('\n')
      .map((line) => line.split(','))
      .filter(([, , , , fix = '', , section]) => fix.trim() && section && !fix.startsWith('RW'))
      .map(([, , , , fix, region]) => `${fix} ${region}`),
  );
  const named = [
    ...parseEarthAwy(read(XPLANE_PATHS.earthAwy)).data.flatMap((segment) => [
      `${segment.fromFix} ${segment.fromRegion}`,
      `${segment.toFix} ${segment.toRegion}`,
    ]),
    ...parseEarthHold(read(XPLANE_PATHS.earthHold)).data.map(
      (hold) => `${hold.fixId} ${hold.fixRegion}`,
    ),
    ...procedureFixes,
  ];
  // An empty list would pass the next check without testing anything.
  expect(procedureFixes.length).toBeGreaterThan(100);
  expect(named.filter((place) => !known.has(place))).toEqual([]);
});
