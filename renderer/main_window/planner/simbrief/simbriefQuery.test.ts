/*
 * Checks that a server failure and an unreadable answer, which share one error code, get different
 * texts.
 */
import type { TFunction } from 'i18next';
import { expect, test } from 'vitest';
import { SimbriefFetchError, simbriefErrorText } from './simbriefQuery';

/**
 * Gives back the key, so the test needs no translations.
 */
const t = ((key: string) => key) as TFunction;

test.each([
  ['HTTP 503', 'simbrief.errors.out_of_service'],
  ['HTTP 200: not JSON', 'simbrief.errors.bad_response'],
])('an answer of SimBrief that can not be used: %s', (reason, text) => {
  expect(simbriefErrorText(new SimbriefFetchError(reason, 'bad_response'), t)).toBe(text);
});
