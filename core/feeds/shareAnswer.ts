import { msSince } from '@common/async/msSince';
import type { Fetched } from '@common/feeds/fetched';

/** Shorter than the time after which a page asks again, so that each round brings news. */
const SHARED_MS = 10_000;

/**
 * Asks a service once for all who want the same at about the same time: every window and tablet asks
 * for itself. After a failure the next one tries again.
 */
export function shareAnswer<Data>(
  ask: () => Promise<Fetched<Data>>,
  now = () => Date.now(),
): () => Promise<Fetched<Data>> {
  let last: { answer: Promise<Fetched<Data>>; askedAt: number } | null = null;

  async function askAnew(): Promise<Fetched<Data>> {
    const answer = await ask();
    if (answer.error !== null) last = null;
    return answer;
  }

  return () => {
    if (!last || msSince(last.askedAt, now()) >= SHARED_MS) {
      last = { answer: askAnew(), askedAt: now() };
    }
    return last.answer;
  };
}
