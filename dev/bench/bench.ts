import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { startNavData } from '@core/navdata/testNavData';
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
// Only at the very end does nothing write there any more.
process.on('exit', () => rmSync(userDataFolder, { recursive: true, maxRetries: 5 }));
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) {
  process.on(signal, () => process.exit(1));
}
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
}
