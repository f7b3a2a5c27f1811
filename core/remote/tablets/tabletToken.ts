import type { IncomingMessage } from 'node:http';

const COOKIE = 'corvane_pairing';

/**
 * The secret that a browser pairs with: the address that it was shown carries it, and from then on a
 * cookie. The address wins, so that scanning a new code always helps.
 */
export function readTabletToken(request: IncomingMessage): string | null {
  return tokenInAddress(request) ?? tokenInCookie(request);
}

export function tokenInAddress({ url = '' }: IncomingMessage): string | null {
  const queryStart = url.indexOf('?');
  return queryStart < 0 ? null : new URLSearchParams(url.slice(queryStart)).get('token');
}

function tokenInCookie({ headers }: IncomingMessage): string | null {
  const cookies = new URLSearchParams(headers.cookie?.replaceAll(/;\s*/g, '&'));
  return cookies.get(COOKIE);
}

/** Lasts until the browser is closed. */
export function pairingCookie(token: string): string {
  return `${COOKIE}=${encodeURIComponent(token)}; Path=/; HttpOnly; SameSite=Lax`;
}
