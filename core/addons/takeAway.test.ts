/*
 * Takes folders away on a real disk and looks at what is left: after a file that can't go, after a
 * deletion that never happened, and on a full disk. Each test has an X-Plane folder of its own. A
 * new journal on the same work.json plays the part of the next start, as it reads the notes that
 * the one before has saved.
 */
import { spawnSync } from 'node:child_process';
import { chmodSync, symlinkSync } from 'node:fs';
import { dirname } from 'node:path';
import { createTestLogger } from '@core/logging/testLogger';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { diskFullError } from './archives/writeFiles';
import { createTakeAway } from './takeAway';
import { createTestXPlaneFolder, type TestXPlaneFolder } from './testXPlaneFolder';
import { createWorkJournal } from './workJournal';

let xplane: TestXPlaneFolder;
beforeEach(() => {
  xplane = createTestXPlaneFolder();
});
afterEach(() => xplane.remove());

const journal = () => createWorkJournal(xplane.at('work.json'), createTestLogger());

/**
 * Nobody can remove the file until this is taken back. Root needs another way than everybody else,
 * which not every container has: null there.
 */
function holdFile(path: string): (() => void) | null {
  // Permissions of a folder don't stop root, but the immutable attribute does, where the file
  // system and the container allow it.
  if (process.getuid?.() === 0) {
    const { status } = spawnSync('chattr', ['+i', path]);
    return status === 0 ? () => void spawnSync('chattr', ['-i', path]) : null;
  }
  // Renaming or deleting a file takes write permission on its folder, not on the file. Reading
  // stays allowed, so the files can still be listed.
  chmodSync(dirname(path), 0o500);
  return () => chmodSync(dirname(path), 0o700);
}

test.skipIf(process.platform !== 'linux')(
  'one file that is held keeps the whole folder as it was, and is named',
  async ({ skip }) => {
    // Files in three folders, so that those moved before the held one is met have to find their
    // way back.
    xplane.put({ 'Pack/a/1.obj': '1', 'Pack/b/2.obj': '2', 'Pack/c/3.obj': '3' });
    const release = holdFile(xplane.at('Pack/b/2.obj')) ?? skip('nothing keeps root from a file');
    try {
      const taking = createTakeAway(journal(), xplane.root)(xplane.at('Pack'));
      // The rename fails inside the bin, yet the message has to give the path as it was in the
      // X-Plane folder.
      await expect(taking).rejects.toThrow('Pack/b/2.obj');
    } finally {
      // Also after a failed expectation, or the folder could not be cleaned up after the test.
      release();
    }
    expect(xplane.names('.')).toEqual(['Pack', 'work.json']);
    expect(['a/1.obj', 'b/2.obj', 'c/3.obj'].map((name) => xplane.read(`Pack/${name}`))).toEqual([
      '1',
      '2',
      '3',
    ]);
  },
);

test('what could not be deleted goes at the next start, without what links in it lead to', async () => {
  xplane.put({ 'Pack/a/1.obj': '1', 'kept/2.obj': '2' });
  symlinkSync(xplane.at('kept'), xplane.at('Pack/link'));
  const { begin, createFolder } = journal();
  const interrupted = {
    begin,
    createFolder: async (path: string) => ({
      ...(await createFolder(path)),
      // As if the app had ended before deleting: the folder stays, and so does its note.
      remove: async () => undefined,
    }),
  };
  await createTakeAway(interrupted, xplane.root)(xplane.at('Pack'));
  // The kept folder, the journal and the bin with the pack in it.
  expect(xplane.names('.')).toHaveLength(3);
  expect(xplane.names('.')).not.toContain('Pack');
  await journal().finishLastRun(async () => undefined);
  expect(xplane.names('.')).toEqual(['kept', 'work.json']);
  expect(xplane.names('kept')).toEqual(['2.obj']);
});

test('on a full disk it goes too, and leaves nothing behind', async () => {
  xplane.put({ 'Pack/a/1.obj': '1' });
  // No bin can be created, so the pack is renamed and deleted directly. As that succeeds, no note
  // is written either.
  const fullJournal = { ...journal(), createFolder: () => Promise.reject(diskFullError()) };
  const takeAway = createTakeAway(fullJournal, xplane.root);
  await takeAway(xplane.at('Pack'));
  expect(xplane.names('.')).toEqual([]);
});
