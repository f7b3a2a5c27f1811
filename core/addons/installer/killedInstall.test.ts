/*
 * Kills a real installing process at random moments and checks that the add-on is afterwards
 * entirely the old or entirely the new one. A first, undisturbed run measures how long an
 * installation takes, and the later kills fall within that time. After each round the test does
 * what the next start would do: it opens the same journal file and lets it finish the last run.
 * Then it looks for mixed versions, leftover work folders and the expected backup.
 */
import { spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { once } from 'node:events';
import { readdirSync, readFileSync, rmSync } from 'node:fs';
import { join, relative } from 'node:path';
import { sleep } from '@common/async/withTimeout';
import { createWorkJournal } from '@core/addons/workJournal';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { type PackedFiles, packArchive, writeFiles } from '../../../dev/addons/packArchive';
import { finishPlacement } from './placeAddon';
import { createTestInstaller } from './testInstaller';

/**
 * Two by default; the variable allows many more for a longer search.
 */
const KILLS = Number(process.env.CORVANE_TEST_KILLS ?? 2);
const FILE_COUNT = 150;
/** For several programs one after the other on a busy machine. */
const TIMEOUT_MS = 600_000;
const HOOKS = new URL('../../../dev/source/aliases.mjs', import.meta.url).href;
const PROGRAM = join(import.meta.dirname, 'testKilledInstall.ts');

let bench: ReturnType<typeof createTestInstaller>;
beforeEach(() => {
  bench = createTestInstaller();
});
afterEach(() => bench.remove());

/**
 * Every file's content depends on the version, so a single file from the other one is noticed.
 * `Plane.acf` holds just the version's name, which is how the test later learns which one it has
 * found.
 */
function planeFiles(version: string): PackedFiles {
  const files: PackedFiles = { 'Plane/Plane.acf': version, [`Plane/only-${version}.txt`]: version };
  for (let index = 0; index < FILE_COUNT; index += 1) {
    // Repeated text would look like an attack.
    const noise = createHash('shake256', { outputLength: 40_000 }).update(`${version}${index}`);
    // 40,000 bytes for each of 150 files make about 6 MB, spread over ten folders: file 23 goes to
    // `objects/3/23.obj`.
    files[`Plane/objects/${index % 10}/${index}.obj`] = noise.digest();
  }
  return files;
}

function startInstall(archive: string, mode: string) {
  const args = ['--xplane', bench.xplanePath, '--archive', archive, '--mode', mode];
  // The same path is opened again by the test after the kill, to find what the program had noted.
  const journal = join(bench.folder, 'addon-work.json');
  const program = [PROGRAM, ...args, '--journal', journal];
  // Its own folder for temporary files, to see what stays there.
  const env = { ...process.env, TMPDIR: join(bench.folder, 'tmp') };
  return spawn(process.execPath, ['--import', HOOKS, ...program], {
    env,
    stdio: ['ignore', 'pipe', 'inherit'],
  });
}

/** Where the only backup lies. */
async function backupFolder(): Promise<string> {
  const found = await bench.backups.list(bench.xplanePath);
  // Each backup entry has one folder per point in time, and over all entries there may be only
  // one.
  const folders = found.flatMap(({ path }) => readdirSync(path).map((time) => join(path, time)));
  expect(folders).toHaveLength(1);
  return folders[0] ?? '';
}

function expectOldIn(folder: string): void {
  for (const [path, content] of Object.entries(planeFiles('old'))) {
    // Strips the leading `Plane/`, as the backup folder takes the place of the add-on's own.
    const kept = readFileSync(join(folder, relative('Plane', path)));
    expect(kept.equals(Buffer.from(content)), `${path} of the backup`).toBe(true);
  }
}

test.each([
  ['overwrite', 'zip'],
  ['clean', '7z'],
] as const)(
  'killed at any moment, %s from %s leaves the old add-on or the new one',
  async (mode, format) => {
    const archive = packArchive(bench.folder, 'Plane', planeFiles('new'), { format });
    const aircraft = join(bench.xplanePath, 'Aircraft');
    const tmp = join(bench.folder, 'tmp');
    let durationMs = 0;
    const seen: string[] = [];

    // Round 0 is the undisturbed one, so 2 kills make three rounds.
    for (let round = 0; round <= KILLS; round += 1) {
      rmSync(bench.xplanePath, { recursive: true, force: true });
      writeFiles(aircraft, planeFiles('old'));
      // Has to survive each round: tidying up may take only what the installation made itself.
      writeFiles(tmp, { 'of-another-program': '' });
      const program = startInstall(archive, mode);
      // Listened for from the start, so that an early exit isn't missed.
      const exit = once(program, 'exit');
      let output = '';
      program.stdout.on('data', (text) => {
        output += text;
      });
      // The first output marks the beginning of the installation, which keeps the start of the
      // program out of the measured time.
      await once(program.stdout, 'data');
      const startedAt = performance.now();
      if (round === 0) {
        // The first may end, and tells how long it takes.
        await exit;
        // Two outputs, `installing` and `done`, that run together here.
        expect(output).toBe('installingdone');
        durationMs = performance.now() - startedAt;
      } else {
        await sleep(Math.random() * durationMs);
        // SIGKILL can't be caught, so no `finally` in the program gets to remove its folders. What
        // is tidy afterwards is owed to the journal.
        program.kill('SIGKILL');
        await exit;
      }

      const journal = createWorkJournal(join(bench.folder, 'addon-work.json'), bench.logger);
      await journal.finishLastRun(finishPlacement);
      const read = (path: string) => readFileSync(join(aircraft, path));
      // Whichever version this file shows, all others have to match it.
      const version = read('Plane/Plane.acf').toString();
      for (const [path, content] of Object.entries(planeFiles(version))) {
        expect(read(path).equals(Buffer.from(content)), `${path} of the ${version} one`).toBe(true);
      }
      expect(readdirSync(aircraft)).toEqual(['Plane']);
      expect(readdirSync(join(aircraft, 'Plane')).filter((name) => name.startsWith('.'))).toEqual(
        [],
      );
      // Only a clean installation that got through leaves a backup, under `Output`. After an
      // overwrite, or where the old add-on is back, there must be none.
      const isKept = mode === 'clean' && version === 'new';
      expect(readdirSync(bench.xplanePath)).toEqual(['Aircraft', ...(isKept ? ['Output'] : [])]);
      if (isKept) expectOldIn(await backupFolder());
      expect(readdirSync(tmp)).toEqual(['of-another-program']);
      seen.push(version);
    }
    if (process.env.CORVANE_TEST_KILLS)
      console.info(mode, format, Math.round(durationMs), 'ms', ...seen);
  },
  TIMEOUT_MS,
);
