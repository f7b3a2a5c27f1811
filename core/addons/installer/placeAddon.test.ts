/*
 * Runs createPlacement and finishPlacement on real temporary folders and compares what is on disk
 * afterwards, after an undo or after a second start from the same Placement. Where liveries lie
 * behind a link to another volume, moves there have to fall back to copying. Failures and kills
 * are brought about by swapping functions of node:fs/promises for the length of one run. That swap
 * holds for the whole process, so the helpers put the originals back before anything is checked.
 */
import { existsSync, mkdtempSync, readdirSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import files from 'node:fs/promises';
import { syncBuiltinESMExports } from 'node:module';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Placement } from '@core/addons/workJournal';
import { expect, test } from 'vitest';
import { writeFiles } from '../../../dev/addons/packArchive';
import { createPlacement, finishPlacement } from './placeAddon';

/**
 * A rename from the temporary folder to here fails with EXDEV where the two are separate volumes,
 * and that error is what makes a move copy instead.
 */
const OTHER_VOLUME = '/dev/shm';

test.skipIf(!existsSync(OTHER_VOLUME)).each([
  ['', false],
  [', also where the new ones are held', true],
])(
  'replaces files behind a link to another drive, and takes that back%s',
  async (_case, isHeld) => {
    const folder = mkdtempSync(join(tmpdir(), 'corvane-test-'));
    const drive = mkdtempSync(join(OTHER_VOLUME, 'corvane-test-'));
    try {
      const [staging, target] = [join(folder, 'staging'), join(folder, 'Tern')];
      // Blue exists on both sides and is replaced, Green is only in the new add-on and moves as a
      // whole folder. Red, only on the drive, has to stay untouched.
      writeFiles(staging, {
        'new/liveries/Blue/icon.png': 'new',
        'new/liveries/Green/icon.png': '',
      });
      writeFiles(target, { 'Tern.acf': '' });
      writeFiles(drive, { 'Blue/icon.png': 'old', 'Red/icon.png': '' });
      symlinkSync(drive, join(target, 'liveries'));
      const icon = () => readFileSync(join(drive, 'Blue/icon.png'), 'utf8');

      const aside = join(target, 'aside');
      const placement = createPlacement({
        staging,
        target,
        aside,
        replaces: 'files',
        backup: null,
        settings: [],
        isSettled: false,
      });
      // When held, the copies to the drive succeed but the staged originals can't be moved away
      // afterwards. That must not fail the run, as they go with the staging folder later.
      await (isHeld ? whileHeld(join(staging, 'new'), placement.run) : placement.run());
      expect(icon()).toBe('new');
      expect(readdirSync(drive).sort()).toEqual(['Blue', 'Green', 'Red']);
      await placement.undo();
      expect(icon()).toBe('old');
      expect(readdirSync(drive).sort()).toEqual(['Blue', 'Red']);
      // A copy is made under a scrap name beside its destination, so one left behind would show up
      // here.
      expect(readdirSync(join(drive, 'Blue'))).toEqual(['icon.png']);
    } finally {
      for (const path of [folder, drive]) rmSync(path, { recursive: true });
    }
  },
);

/** Another program has the files of this folder open: they can be copied, but not moved within it. */
async function whileHeld(folder: string, run: () => Promise<void>): Promise<void> {
  // The original is kept first, as the replacement calls it and would otherwise call itself.
  const { rename } = files;
  files.rename = async (from, to) => {
    // Renames to the other drive are let through, so that they fail with the real EXDEV and lead
    // to copying.
    const isHeld = String(from).startsWith(folder) && !String(to).startsWith(OTHER_VOLUME);
    if (isHeld) throw Object.assign(new Error('held'), { code: 'EACCES' });
    await rename(from, to);
  };
  // Modules that import rename by name see the replacement only after this call, and the original
  // only after the one below.
  syncBuiltinESMExports();
  try {
    await run();
  } finally {
    files.rename = rename;
    syncBuiltinESMExports();
  }
}

/**
 * Runs until a program that is killed at this change to files would end: in the middle of it, where
 * that is a folder to be copied or removed. Answers whether it got so far.
 */
async function runUntilKilled(killedAt: number, run: () => Promise<unknown>): Promise<boolean> {
  const { rename, rm, cp } = files;
  let changes = 0;
  function count(): void {
    changes += 1;
    // Every later change fails too, not just this one: a dead program can't clean up, so the
    // code's own error handling must not get to remove anything.
    if (changes >= killedAt) throw new Error('killed');
  }
  files.rename = async (from, to) => {
    count();
    await rename(from, to);
  };
  files.rm = async (path, options) => {
    // Done before the count throws, so that the folder is left with one file less, as if removal
    // had begun.
    if (changes + 1 === killedAt) removeOneFile(String(path));
    count();
    await rm(path, options);
  };
  files.cp = async (from, to, options) => {
    if (changes + 1 === killedAt) {
      // Copies everything and then takes one file out, which leaves a half finished copy. The
      // count below then throws, so the second copy isn't reached.
      await cp(from, to, options);
      removeOneFile(String(to));
    }
    count();
    await cp(from, to, options);
  };
  syncBuiltinESMExports();
  try {
    await run();
  } catch (error) {
    // An error before the kill is a real failure of the run and has to reach the test.
    if (changes < killedAt) throw error;
  } finally {
    Object.assign(files, { rename, rm, cp });
    syncBuiltinESMExports();
  }
  // Taken from the count and not from a caught error, as the code under test swallows some
  // failures, such as that of deleting scrap.
  return changes >= killedAt;
}

function removeOneFile(folder: string): void {
  const entries = existsSync(folder)
    ? readdirSync(folder, { withFileTypes: true, recursive: true })
    : [];
  const file = entries.find((entry) => entry.isFile());
  if (file) rmSync(join(file.parentPath, file.name));
}

test.skipIf(!existsSync(OTHER_VOLUME)).each(['all', 'entries'] as const)(
  'killed at any change while it replaces %s behind a link to another drive, the next start finishes',
  async (replaces) => {
    // One round for each change: if a run makes 7, rounds 1 to 7 are killed, and round 8 gets
    // through, is checked likewise and ends the loop.
    for (let killedAt = 1, wasKilled = true; wasKilled; killedAt += 1) {
      const folder = mkdtempSync(join(tmpdir(), 'corvane-test-'));
      const drive = mkdtempSync(join(OTHER_VOLUME, 'corvane-test-'));
      try {
        const target = join(folder, 'Tern');
        const placement: Placement = {
          staging: join(folder, '.corvane-staging'),
          target,
          aside: join(replaces === 'all' ? folder : target, '.corvane-old'),
          replaces,
          backup: join(folder, 'backup'),
          settings: [],
          isSettled: false,
        };
        // Each file holds the name of its version, so a single file of the wrong one is noticed.
        const versionOf = (version: string) => ({
          'Tern.acf': version,
          'liveries/Blue/icon.png': version,
          'liveries/Blue/paint.png': version,
        });
        writeFiles(join(placement.staging, 'new'), versionOf('new'));
        const { 'Tern.acf': aircraft, ...liveries } = versionOf('old');
        writeFiles(target, { 'Tern.acf': aircraft });
        writeFiles(drive, liveries);
        symlinkSync(join(drive, 'liveries'), join(target, 'liveries'));

        wasKilled = await runUntilKilled(killedAt, async () => {
          const moves = createPlacement(placement);
          await moves.run();
          await moves.keepReplaced();
        });
        // It knows nothing of the moves made above and has to tell from the folders what remains.
        // After the round without a kill, it still has to remove the staging folder.
        await finishPlacement(placement);
        for (const [place, version] of [
          [target, 'new'],
          [join(folder, 'backup'), 'old'],
        ] as const) {
          for (const path of Object.keys(versionOf(version))) {
            const content = readFileSync(join(place, path), 'utf8');
            expect(content, `${path}, killed at change ${killedAt}`).toBe(version);
          }
        }
        // Staging has to be gone, and for 'all' the aside folder too, as it would lie beside Tern.
        expect(readdirSync(folder).sort()).toEqual(['Tern', 'backup']);
        expect(readdirSync(drive), `killed at change ${killedAt}`).toEqual(['liveries']);
      } finally {
        for (const path of [folder, drive]) rmSync(path, { recursive: true });
      }
    }
  },
);

test('killed just after all was taken back, the next start leaves no mix of both', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'corvane-test-'));
  try {
    const target = join(folder, 'Tern');
    const placement: Placement = {
      staging: join(folder, '.corvane-staging'),
      target,
      aside: join(folder, '.corvane-old'),
      replaces: 'all',
      backup: join(folder, 'backup'),
      settings: [],
      isSettled: false,
    };
    writeFiles(join(placement.staging, 'new'), { 'Tern.acf': 'new' });
    writeFiles(target, { 'Tern.acf': 'old', 'plugins/old.xpl': '' });
    const moves = createPlacement(placement);
    await moves.run();
    // The new add-on now lies in the aside folder instead of staging, and the journal's clean-up
    // hasn't happened: the next start takes it from there.
    await moves.undo();
    await finishPlacement(placement);
    // Had the new files been merged into the old folder, plugins would still be here.
    expect(readdirSync(target)).toEqual(['Tern.acf']);
    expect(readdirSync(placement.backup ?? '').sort()).toEqual(['Tern.acf', 'plugins']);
  } finally {
    rmSync(folder, { recursive: true });
  }
});
