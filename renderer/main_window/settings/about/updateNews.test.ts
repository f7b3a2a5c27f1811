/*
 * Checks which text and action updateNews picks for a running version of 1.4.0, including which
 * state wins when two hold at once.
 */
import type { UpdateStatus } from '@common/app/updates';
import type { TFunction } from 'i18next';
import { expect, test } from 'vitest';
import { updateNews } from './updateNews';

/**
 * The state in which nothing is known. Each case below overrides only the fields it is about.
 */
const status: UpdateStatus = {
  latestVersion: null,
  url: '',
  managed: false,
  install: 'idle',
  installVersion: null,
  error: null,
  betaAvailable: false,
  betaEnabled: false,
  latestBetaVersion: null,
};
/**
 * Returns the key without its prefix in place of a translation, so 'settings.about.upToDate' is
 * expected as 'upToDate' and no locale is loaded.
 */
const key = ((text: string) => text.replace('settings.about.', '')) as TFunction;

// The first two rows guard the order: a ready update outranks a running check, and a running check
// outranks an old error.
test.each<[Partial<UpdateStatus>, boolean, string | null, string | null]>([
  [{ install: 'ready', installVersion: '1.5.0' }, true, 'updateReady', 'install'],
  [{ install: 'error' }, true, 'checkingForUpdates', 'check'],
  [{ install: 'downloading', latestVersion: '1.5.0' }, false, 'downloadingUpdate', null],
  [{ install: 'error', latestVersion: '1.5.0' }, false, 'updateCheckFailed', 'retry'],
  [{ latestVersion: '1.5.0' }, false, 'updateAvailable', 'download'],
  [{ latestVersion: '1.5.0', managed: true }, false, 'updateAvailable', 'check'],
  [{ latestVersion: '1.4.0' }, false, 'upToDate', 'check'],
  [{}, false, null, 'check'],
])('with %j, checking %s, it says %s', (changes, isChecking, text, action) => {
  // toMatchObject compares only the fields given, so the tone is not tested.
  expect(updateNews('1.4.0', { ...status, ...changes }, isChecking, key)).toMatchObject({
    text,
    action,
  });
});
