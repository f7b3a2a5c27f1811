import { parseUrl } from './parseUrl';

/** An address as a question to the pilot shows it: the host stands out from the rest. */
export function splitUrlHost(address: string): { host: string; path: string } {
  const url = parseUrl(address);
  return url ? { host: url.hostname, path: url.pathname } : { host: address, path: '' };
}
