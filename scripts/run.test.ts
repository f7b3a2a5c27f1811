/*
 * Runs the real `run.mjs` in a temporary project without packages, where an install is due. A
 * shell script named `npm` stands first in the path and plays one way of failing. The start then
 * has to end with 1 and name the cause.
 */
import { spawnSync } from 'node:child_process';
import { cpSync, mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { delimiter, join } from 'node:path';
import { afterEach, beforeEach, expect, test } from 'vitest';

let project: string;
beforeEach(() => {
  project = mkdtempSync(join(tmpdir(), 'first-start-'));
  for (const folder of ['scripts', 'host/chromium']) {
    cpSync(folder, join(project, folder), { recursive: true });
  }
  // The start asks for this file's date before anything else, and would throw without it.
  writeFileSync(join(project, 'package-lock.json'), '{ "packages": {} }');
});
afterEach(() => rmSync(project, { recursive: true }));

// Each case gets one check further: the first ends with 1, the second lacks `.package-lock.json`,
// and the third has that but no Node in `node_modules/node/bin`.
test.each([
  ['fails', 'exit 1', /could not be installed/],
  ['leaves empty folders and ends well', 'mkdir -p node_modules/node', /could not be installed/],
  [
    'runs no install scripts',
    'mkdir -p node_modules/node; touch node_modules/.package-lock.json',
    /ignore-scripts/,
  ],
])('the first start says what is wrong when npm %s', (_what, commands, message) => {
  const programs = join(project, 'programs');
  mkdirSync(programs);
  writeFileSync(join(programs, 'npm'), `#!/bin/sh\n${commands}\n`, { mode: 0o755 });
  // No script is named, so the start doesn't ask for Chromium before it comes to npm.
  const { status, stderr } = spawnSync(process.execPath, ['scripts/run.mjs'], {
    cwd: project,
    env: { ...process.env, PATH: programs + delimiter + process.env.PATH },
    encoding: 'utf8',
  });
  expect(status).toBe(1);
  expect(stderr).toMatch(message);
});
