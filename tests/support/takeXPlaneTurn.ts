import { once } from 'node:events';
import { createServer } from 'node:net';
import { sleep } from '@common/async/withTimeout';
import { isProcessRunning } from '@core/sim/isProcessRunning';

/** Whoever listens here may start an X-Plane. The system frees it with the process, however that ends. */
const TURN_PORT = 48_086;
const RETRY_MS = 250;
const MAX_WAIT_MS = 20_000;

/**
 * Only one X-Plane runs on a computer, so the tests that start one take turns. Answers how to end it,
 * once the folder of the one that was started is gone.
 */
export async function takeXPlaneTurn(): Promise<() => Promise<void>> {
  const turn = await waitForTurn();
  // Tests of other kinds, which take no turns, have one for a moment.
  if (await staysOpen()) {
    turn.close();
    throw new Error(
      'X-Plane is open. This test starts its own, so close it and run the test again.',
    );
  }
  return async () => {
    // The stand-in ends with its folder, which takes a moment; a developer's own X-Plane goes on.
    await staysOpen();
    turn.close();
  };
}

/** Whether an X-Plane runs that does not end soon. */
async function staysOpen(): Promise<boolean> {
  for (let waitedMs = 0; waitedMs < MAX_WAIT_MS; waitedMs += RETRY_MS) {
    if (!(await isProcessRunning())) return false;
    await sleep(RETRY_MS);
  }
  return true;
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
