import { existsSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { packageOptions, staysOut } from './packageOptions';

test.each(['darwin', 'linux', 'win32'] as const)(
  'the program for %s finds its parts',
  (platform) => {
    const { dir, icon } = packageOptions(platform, 'x64', 'out');
    expect(existsSync(String(icon))).toBe(true);
    const { main } = JSON.parse(readFileSync(`${dir}/package.json`, 'utf8'));
    expect(staysOut(`/${main}`)).toBe(false);
  },
);

test.each([
  ['', false],
  ['/package.json', false],
  ['/build', false],
  ['/build/renderer/index.html', false],
  ['/node_modules/7zip-bin/index.js', false],
  ['/node_modules/zod/index.js', true],
  ['/assets/icon.png', false],
  ['/build/packages', true],
  ['/build/demo', true],
  ['/core/main.ts', true],
  ['/package-lock.json', true],
])('of "%s" it stays out: %s', (path, isOut) => {
  expect(staysOut(path)).toBe(isOut);
});
