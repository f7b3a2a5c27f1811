/*
 * Runs four features through one list, among them one without a `stop` and one whose `stop`
 * throws, and notes who ended when.
 */
import { createTestLogger } from '@core/logging/testLogger';
import { expect, test } from 'vitest';
import { createStops } from './stops';

test('what started last ends first, once, and whatever goes wrong', () => {
  const logger = createTestLogger();
  const { untilQuit, stopAll } = createStops(logger);
  const ended: string[] = [];
  untilQuit({ stop: () => ended.push('database') });
  untilQuit({ name: 'endless' });
  untilQuit({
    stop() {
      throw new Error('no answer');
    },
  });
  untilQuit({ stop: () => ended.push('router') });

  stopAll();
  // Finds the list emptied, so nothing ends or fails twice.
  stopAll();
  expect(ended).toEqual(['router', 'database']);
  expect(logger.lines).toEqual(['[error] A part of the program did not end properly no answer']);
});
