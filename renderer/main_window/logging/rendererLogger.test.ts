/*
 * Checks what the logger prints and what it hands to crash reporting. A real Sentry client runs
 * here, and its beforeSend hook collects events in an array that the test reads back.
 */
import { type ErrorEvent, init } from '@sentry/react';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { rendererLogger } from './rendererLogger';

const reports: ErrorEvent[] = [];

beforeAll(() => {
  // Without the default integrations, the events collected are those that the logger itself
  // captures.
  init({
    dsn: 'http://key@localhost/1',
    defaultIntegrations: false,
    beforeSend(event) {
      reports.push(event);
      // Null drops the event, so nothing is sent over the network.
      return null;
    },
  });
});
afterEach(() => {
  // Emptied in place, because beforeSend keeps pushing to this same array.
  reports.length = 0;
});

test('lines carry their scope, and only an error with an exception is reported', async () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  const error = vi.spyOn(console, 'error').mockReturnValue();
  const [first, second] = [new Error('first'), new Error('second')];

  rendererLogger.flight.warn('Station lookup failed', first);
  expect(warn).toHaveBeenCalledWith('[Flight] Station lookup failed', first);
  rendererLogger.weather.error('No radar');
  rendererLogger.map.error('No gate index', 7, first, second);
  expect(error).toHaveBeenLastCalledWith('[Map] No gate index', 7, first, second);
  rendererLogger.error('Unscoped', second);
  expect(error).toHaveBeenLastCalledWith('Unscoped', second);

  // Events reach beforeSend asynchronously. Four lines were logged, but the warning and the error
  // without an exception leave no report.
  await vi.waitFor(() => expect(reports).toHaveLength(2));
  const summary = reports.map(({ tags, extra, exception }) => [
    tags?.scope,
    extra?.msg,
    exception?.values?.[0]?.value,
  ]);
  expect(summary).toEqual([
    ['map', 'No gate index', 'first'],
    ['renderer', 'Unscoped', 'second'],
  ]);
});
