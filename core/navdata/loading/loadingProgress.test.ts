/*
 * Checks that the error code and the platform together choose the hint, and that a code without a
 * remedy gives none.
 */
import { expect, it } from 'vitest';
import { loadingHint } from './loadingProgress';

it.each([
  ['EACCES', 'win32', 'loading.hints.permissionWindows'],
  ['EPERM', 'darwin', 'loading.hints.permissionMac'],
  ['EACCES', 'linux', 'loading.hints.permissionLinux'],
  ['EBUSY', 'win32', 'loading.hints.fileBusy'],
  ['ENOENT', 'linux', undefined],
] as const)('for %s on %s the hint is %s', (code, platform, hint) => {
  expect(loadingHint(Object.assign(new Error('Not read'), { code }), platform)).toBe(hint);
});
