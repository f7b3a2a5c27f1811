/*
 * Checks the helpers that add-on changes on disk rely on: telling a file held by another program
 * from missing rights, sorting an install path into a kind of place, testing whether one path lies
 * within another, and renaming several files together. The first two run from tables, with the
 * platform passed in, so Windows and macOS cases run on any machine. Only the rename test touches
 * the disk, in a temporary folder of its own.
 */
import { mkdtempSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { isPathInside, renameAll } from './addonFiles';
import { classifyInstallLocation } from './failureReports';
import { toFileInUseError } from './results';

// EBUSY counts on each platform, EPERM only on Windows and outside Program Files. The `stat` row
// gives null because that call changes nothing and is not among the syscalls looked for.
test.each([
  ['win32', 'EBUSY', 'unlink', 'D:\\X-Plane 12\\a.xpl', true],
  ['win32', 'EPERM', 'rename', 'D:\\X-Plane 12\\a.xpl', true],
  ['win32', 'EPERM', 'rename', 'C:\\Program Files\\X-Plane 12\\a.xpl', false],
  ['win32', 'EBUSY', 'stat', 'D:\\X-Plane 12\\a.xpl', false],
  ['linux', 'EPERM', 'rename', '/xp/a.xpl', false],
  ['darwin', 'EBUSY', 'rmdir', '/xp/a.xpl', true],
] as const)(
  'on %s, %s from %s of %s: held by a program is %s',
  (platform, code, syscall, path, isHeld) => {
    const error = Object.assign(new Error(code), { code, syscall, path });
    const found = toFileInUseError(error, platform);
    expect(found).toEqual(
      isHeld ? { code: 'FILE_IN_USE', path, fileName: 'a.xpl', reason: code } : null,
    );
  },
);

// The narrower place wins over the drive: Program Files on C: is not `system-drive`, and a home on
// E: is not `other-drive`.
test.each([
  ['C:/Program Files (x86)/X-Plane', 'win32', 'program-files'],
  ['E:\\Users\\pat\\XP12', 'win32', 'home'],
  ['C:\\X-Plane 12', 'win32', 'system-drive'],
  ['D:\\X-Plane 12', 'win32', 'other-drive'],
  ['\\\\server\\X-Plane 12', 'win32', 'other'],
  ['/Applications/X-Plane 12', 'darwin', 'applications'],
  ['/home/pat/X-Plane 12', 'linux', 'home'],
  ['/media/games/X-Plane 12', 'linux', 'other-drive'],
  [null, 'linux', 'unknown'],
] as const)('%s on %s is in %s', (path, platform, location) => {
  expect(classifyInstallLocation(path, platform)).toBe(location);
});

test('a folder does not lie inside itself, nor in one whose name begins like its own', () => {
  expect(isPathInside('/xp', '/xp')).toBe(false);
  // Comparing bare prefixes would fail here, since `/xp/Aircraft2/x` begins with `/xp/Aircraft`.
  expect(isPathInside('/xp/Aircraft', '/xp/Aircraft2/x')).toBe(false);
  expect(isPathInside('/xp/Aircraft', '/xp/Aircraft/x')).toBe(true);
});

test('a rename that fails leaves every file under its old name', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'corvane-test-'));
  const pair = (name: string) => [join(folder, name), join(folder, `${name}.off`)] as const;
  for (const name of ['a', 'b']) writeFileSync(join(folder, name), '');
  // The last pair has no file to rename, so the whole call has to reject.
  await expect(renameAll([pair('a'), pair('b'), pair('missing')])).rejects.toThrow('ENOENT');
  // Neither `a.off` nor `b.off` may be left. Sorted, as the order of a folder listing is not
  // guaranteed.
  expect(readdirSync(folder).sort()).toEqual(['a', 'b']);
  rmSync(folder, { recursive: true });
});
