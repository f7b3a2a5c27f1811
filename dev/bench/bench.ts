import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { removeUserData, startNavData } from '@core/navdata/testNavData';
import { createMeter } from './meter';
import { measureQueries } from './queries';

/** Loads an X-Plane folder as the program does and prints what each step takes. */

const [, , folder] = process.argv;
if (!folder) {
  console.error('Name the X-Plane folder to load: npm run bench -- FOLDER');
  process.exit(1);
}
const xplanePath = resolve(folder);
const userDataFolder = mkdtempSync(join(tmpdir(), 'corvane-bench-'));
const meter = createMeter();

try {
  console.log(`X-Plane folder: ${xplanePath}\n`);
  const first = await startNavData({ userDataFolder, xplanePath, onProgress: meter.noteProgress });
  await meter.measureLoad('First load', first);
  console.log();
  await measureQueries(first);
  first.dataManager.close();

  console.log();
  const next = await startNavData({ userDataFolder, xplanePath });
  await meter.measureStart('Next start, nothing changed', next);
  next.dataManager.close();
} finally {
  meter.stop();
  removeUserData(userDataFolder);
}
