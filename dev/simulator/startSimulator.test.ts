/*
 * Checks that starting on a port in use fails with an error instead of hanging.
 */
import { expect, test } from 'vitest';
import { startSimulator } from './startSimulator';

test('does not start on a port that is taken', async () => {
  const simulator = await startSimulator();
  await expect(startSimulator(simulator.port)).rejects.toThrow('EADDRINUSE');
  await simulator.close();
});
