import { parseUrl } from '../text/parseUrl';

const MAX_LENGTH = 1024;

/** The address in its normal form; null when no plan may be downloaded from it. */
export function sanitizeImportUrl(address: string): string | null {
  const url = address.length <= MAX_LENGTH ? parseUrl(address) : null;
  const isAllowed = url?.protocol === 'https:' && url.hostname && !url.username && !url.password;
  return isAllowed ? url.href : null;
}
