import { timingSafeEqual } from 'node:crypto';
import type { IncomingMessage } from 'node:http';
import { msSince } from '@common/async/msSince';

export type AccessCheck = 'ok' | 'unauthorized' | 'rate-limited';

const FAILURE_WINDOW_MS = 60_000;
const MAX_FAILURES = 30;

/**
 * Lets in only requests with the token, and from an address that failed often not even those, until
 * its failures are a minute old.
 */
export function createAccessGuard({
  getToken,
  readToken,
}: {
  getToken: () => string;
  readToken: (request: IncomingMessage) => string | null;
}) {
  const failures = new Map<string, number[]>();

  return {
    check(request: IncomingMessage, now = Date.now()): AccessCheck {
      const address = addressOf(request);
      const recent = (failures.get(address) ?? []).filter(
        (at) => msSince(at, now) < FAILURE_WINDOW_MS,
      );
      if (recent.length >= MAX_FAILURES) {
        failures.set(address, recent);
        return 'rate-limited';
      }
      if (isSameToken(readToken(request), getToken())) {
        failures.delete(address);
        return 'ok';
      }
      failures.set(address, [...recent, now]);
      return 'unauthorized';
    },
  };
}

export function addressOf({ socket }: IncomingMessage): string {
  return socket.remoteAddress ?? 'unknown';
}

/** Takes as long for a token that is nearly right as for any other. */
function isSameToken(offered: string | null, expected: string): boolean {
  if (!offered || !expected) return false;
  const [one, other] = [Buffer.from(offered), Buffer.from(expected)];
  return one.length === other.length && timingSafeEqual(one, other);
}
