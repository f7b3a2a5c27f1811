import { once } from 'node:events';
import { createServer } from 'node:net';
import { sleep } from '@common/async/withTimeout';
import { isProcessRunning } from '@core/sim/isProcessRunning';

/** Whoever listens here may start an X-Plane. The system frees it with the process, however that ends. */
const TURN_PORT = 48_086;
const RETRY_MS = 250;

/**
 * Only one X-Plane runs on a computer, so the tests that start one take turns. Answers how to end it,
 * once the folder of the one that was started is gone.
 */
export async function takeXPlaneTurn(): Promise<() => Promise<void>> {
  const turn = await waitForTurn();
  if (await isProcessRunning()) {
    turn.close();
    throw new Error(
      'X-Plane is open. This test starts its own, so close it and run the test again.',
    );
  }
  return async () => {
    // The stand-in ends with its folder, which takes a moment.
    while (await isProcessRunning()) await sleep(RETRY_MS);
    turn.close();
  };
}

async function waitForTurn() {
  for (;;) {
    const turn = createServer();
    const isMine = await once(turn.listen(TURN_PORT, '127.0.0.1'), 'listening').then(
      () => true,
      () => false,
    );
    if (isMine) return turn;
    await sleep(RETRY_MS);
  }
}
