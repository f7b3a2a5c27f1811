/*
 * Tries the helpers on real files and links in a temporary folder, made anew for each test: the
 * link rules of the directory entries first, then the replacing of files.
 */
import {
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test } from 'vitest';
import {
  fileMtimeMs,
  isDirEntryDirectory,
  isDirEntryDirectorySync,
  isDirEntryFile,
  isDirEntryFileSync,
} from './dirEntries';
import { replaceFileSync } from './replaceFile';

let folder: string;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'corvane-files-'));
});
afterEach(() => rmSync(folder, { recursive: true }));

test('links count as what they point to, broken ones as nothing', async () => {
  mkdirSync(join(folder, 'pack'));
  writeFileSync(join(folder, 'apt.dat'), '');
  symlinkSync(join(folder, 'pack'), join(folder, 'pack link'));
  symlinkSync(join(folder, 'apt.dat'), join(folder, 'file link'));
  // Its target is never created, which makes every look at it fail.
  symlinkSync(join(folder, 'gone'), join(folder, 'broken link'));

  const kinds: Record<string, string> = {};
  for (const entry of readdirSync(folder, { withFileTypes: true })) {
    const isFolder = await isDirEntryDirectory(entry, folder);
    const isFile = await isDirEntryFile(entry, folder);
    // Holds the synchronous form against the asynchronous one for each entry, so that the two
    // can't drift apart.
    expect(isDirEntryDirectorySync(entry, folder)).toBe(isFolder);
    expect(isDirEntryFileSync(entry, folder)).toBe(isFile);
    kinds[entry.name] = isFolder ? 'folder' : isFile ? 'file' : 'neither';
  }
  expect(kinds).toEqual({
    pack: 'folder',
    'pack link': 'folder',
    'apt.dat': 'file',
    'file link': 'file',
    'broken link': 'neither',
  });
  expect(fileMtimeMs(join(folder, 'apt.dat'))).toBeGreaterThan(Date.now() - 60_000);
  expect(fileMtimeMs(join(folder, 'gone'))).toBeNull();
});

test('a file that cannot be replaced stays, and leaves nothing behind', () => {
  // The folder "new" doesn't exist yet, so the first call has to create it; the second meets an
  // existing file.
  const path = join(folder, 'new', 'list.json');
  replaceFileSync(path, 'first');
  replaceFileSync(path, 'second');
  expect(readFileSync(path, 'utf8')).toBe('second');

  // A folder with something in it stands where the file should go, so the replacement has to fail.
  const taken = join(folder, 'taken');
  mkdirSync(join(taken, 'by a folder'), { recursive: true });
  expect(() => replaceFileSync(taken, 'third')).toThrow();
  // Lists the parent, where a temporary file left beside the target would show up as a third name.
  expect(readdirSync(folder).sort()).toEqual(['new', 'taken']);
});
