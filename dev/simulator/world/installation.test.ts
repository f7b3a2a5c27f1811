/*
 * Writes the sample installation into a temporary folder, reads it back, and looks up the starts
 * of the design both in memory and in the files.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { greatCircleNm } from '@common/geo/greatCircle';
import { expect, test } from 'vitest';
import { globalAirfields } from '../../sampleInstallation/airfields/airfields';
import { createSampleInstallation } from '../../sampleInstallation/createSampleInstallation';
import { readInstallation, sampleInstallation } from './installation';

test('the files of an installation have every start that was drawn, on land and water', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'corvane-test-'));
  try {
    createSampleInstallation(folder);
    const installation = await readInstallation(folder);
    const misplaced = globalAirfields.flatMap(({ icao, runways, helipads, stands }) => {
      const [drawn, read] = [sampleInstallation, installation].map((one) => one.findAirport(icao));
      // The constant types keep each kind a literal, so that it can pick the lookup of the same
      // name below.
      const starts = [
        ...runways.flatMap(({ ends }) => ends.map(({ name }) => ['runway', name] as const)),
        ...helipads.map(({ name }) => ['helipad', name] as const),
        ...stands.map(({ name }) => ['stand', name] as const),
      ];
      // What stays is the kind and name of each start that is lost or too far off, so a failure
      // tells which ones.
      return starts.filter(([kind, name]) => {
        const [place, found] = [drawn?.[kind](name), read?.[kind](name)];
        // An extended scenery has moved one of the airports a little.
        return !place || !found || greatCircleNm(place.position, found.position) > 0.1;
      });
    });
    expect(misplaced).toEqual([]);
  } finally {
    // Also runs when the expectation fails.
    rmSync(folder, { recursive: true });
  }
});
