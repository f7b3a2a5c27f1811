/*
 * Tests folder validation, the search for installations and version detection against real files
 * in a temporary home. Each test starts with a fresh minimal installation, whose two data files
 * are empty because validation accepts them so, and the home is deleted afterwards. The last test
 * builds on its own earlier steps, so the order of its lines matters.
 */
import {
  chmodSync,
  closeSync,
  mkdirSync,
  mkdtempSync,
  openSync,
  rmSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createTestLogger } from '@core/logging/testLogger';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { findXPlaneInstallations } from './findXPlaneInstallations';
import { validateXPlanePath } from './validateXPlanePath';
import { detectXPlaneVersion, parseXPlaneVersion } from './xplaneVersion';

let home: string;
let folder: string;
beforeEach(() => {
  home = mkdtempSync(join(tmpdir(), 'corvane-installations-'));
  folder = join(home, 'X-Plane 12');
  mkdirSync(join(folder, 'Resources/default data'), { recursive: true });
  writeFileSync(join(folder, 'Resources/default data/earth_nav.dat'), '');
  writeFileSync(join(folder, 'Resources/default data/earth_fix.dat'), '');
});
afterEach(() => rmSync(home, { recursive: true }));

test('a folder is told what it lacks', () => {
  expect(validateXPlanePath(folder)).toEqual({ valid: true, errors: [] });
  expect(validateXPlanePath(join(home, 'gone')).errors).toEqual(['Path does not exist']);
  // A file passes the existence check but is no directory, so all four required items are reported
  // instead of the one message for a missing path.
  expect(validateXPlanePath(join(folder, 'Resources/default data/earth_fix.dat')).errors).toEqual([
    'Missing required directory: Resources',
    'Missing required directory: Resources/default data',
    'Missing data file: Resources/default data/earth_nav.dat',
    'Missing data file: Resources/default data/earth_fix.dat',
  ]);
});

test('installations are found in the usual places', () => {
  // This folder exists but is empty, so it fails validation and is left out of the result.
  mkdirSync(join(home, 'X-Plane 11'));
  expect(findXPlaneInstallations({ USERPROFILE: home })).toEqual([folder]);
});

// An expected object lists only the fields that matter to its case; null means that the text must
// be rejected. The second case also shows that surrounding white space is trimmed.
test.each([
  ['12.1.4-r1', { major: 12, minor: 1, patch: 4, channel: 'release', channelBuild: 1, commit: '' }],
  [' 12.2.0-b3-0a1f9c\n', { raw: '12.2.0-b3-0a1f9c', channel: 'beta', commit: '0a1f9c' }],
  ['12.1.4', { channel: 'unknown', channelBuild: 0 }],
  ['12.1', null],
  ['12.1.4-rc1', null],
])('version %j', (text, expected) => {
  const version = parseXPlaneVersion(text);
  if (expected) expect(version).toMatchObject(expected);
  else expect(version).toBeNull();
});

// Left out on Windows because it relies on shell scripts and execute permissions.
test.skipIf(process.platform === 'win32')(
  'the program itself is asked before the log',
  async () => {
    const program = join(folder, 'X-Plane-x86_64');
    const logger = createTestLogger();
    const detect = (platform: NodeJS.Platform) => detectXPlaneVersion(folder, { logger, platform });
    // Neither log nor program exists yet, so there is no source to ask.
    expect(await detect('linux')).toBeNull();

    writeFileSync(
      join(folder, 'Log.txt'),
      'Log.txt for X-Plane 12.1.4-r3-5d1f7c2a (build 121408)\n',
    );
    writeFileSync(program, '#!/bin/sh\n[ "$1" = --version ] && echo "X-Plane 12.2.0-r1"\n');
    // The program was written without execute permission and can't start, so the version comes
    // from the log.
    expect(await detect('linux')).toMatchObject({ raw: '12.1.4-r3-5d1f7c2a', isSteam: false });
    chmodSync(program, 0o755);
    expect(await detect('linux')).toMatchObject({ raw: '12.2.0-r1' });

    // The system refuses at once to start what is just being replaced.
    const file = openSync(program, 'r+');
    // The open write handle makes the start fail, and detection falls back to the log again.
    expect(await detect('linux')).toMatchObject({ raw: '12.1.4-r3-5d1f7c2a' });
    closeSync(file);

    // Steam's copy on Windows would start the simulator.
    writeFileSync(join(folder, 'steam_appid.txt'), '');
    // Would answer 1.2.3 if it were run; getting the log's version shows that it was not.
    writeFileSync(join(folder, 'X-Plane.exe'), '#!/bin/sh\necho 1.2.3\n', { mode: 0o755 });
    expect(await detect('win32')).toMatchObject({ raw: '12.1.4-r3-5d1f7c2a', isSteam: true });
    // One line for each of the five detect calls above, in their order.
    expect(logger.lines).toEqual([
      '[warn] [Data] Could not detect X-Plane version from any source',
      '[info] [Data] X-Plane version detected via Log.txt: 12.1.4-r3-5d1f7c2a',
      '[info] [Data] X-Plane version detected via --version: 12.2.0-r1',
      '[info] [Data] X-Plane version detected via Log.txt: 12.1.4-r3-5d1f7c2a',
      '[info] [Data] X-Plane version detected via Log.txt: 12.1.4-r3-5d1f7c2a',
    ]);
  },
);
