import { execFileSync } from 'node:child_process';
import { existsSync, mkdtempSync, renameSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { removeUserData, startNavData } from '@core/navdata/testNavData';
import { createMeter } from './meter';
import { measureQueries } from './queries';

/**
 * Loads an X-Plane folder as the program does and prints what each step takes.
 *   npm run bench [-- FOLDER]      without a folder, a test world of real size is made once
 */

const WORLD_MAKER = resolve(import.meta.dirname, '../../../shared/world/make.mjs');
const WORLD = join(tmpdir(), 'corvane-bench-world');

function findOrMakeWorld(): string {
  if (existsSync(WORLD)) return WORLD;
  if (!existsSync(WORLD_MAKER)) {
    console.error('Name the X-Plane folder to load: npm run bench -- FOLDER');
    process.exit(1);
  }
  console.log(`Making a test world in ${WORLD}`);
  const unfinished = `${WORLD}-${process.pid}`;
  const args = [WORLD_MAKER, unfinished, '--size', 'full'];
  execFileSync(process.execPath, args, { stdio: 'inherit' });
  renameSync(unfinished, WORLD);
  return WORLD;
}

const xplanePath = process.argv[2] ? resolve(process.argv[2]) : findOrMakeWorld();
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
