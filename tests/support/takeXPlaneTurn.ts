import { once } from 'node:events';
import { createServer } from 'node:net';
import { sleep } from '@common/async/withTimeout';
import { isProcessRunning } from '@core/sim/isProcessRunning';

/** Whoever listens here may start an X-Plane. The system frees it with the process, however that ends. */
const TURN_PORT = 48_086;
const RETRY_MS = 250;

/** Only one X-Plane runs on a computer, so the tests that start one take turns. Answers how to end it. */
export async function takeXPlaneTurn(): Promise<() => void> {
  for (;;) {
    const turn = createServer();
    const isMine = await once(turn.listen(TURN_PORT, '127.0.0.1'), 'listening').then(
      () => true,
      () => false,
    );
    if (isMine) {
      // That of the test before ends with its folder, which takes a moment.
      while (await isProcessRunning()) await sleep(RETRY_MS);
      return () => void turn.close();
    }
    await sleep(RETRY_MS);
  }
}
