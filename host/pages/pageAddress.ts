/**
 * Chromium can't be taught a scheme, so `app://corvane/index.html` becomes a page of the loopback
 * server under `http://corvane.app.localhost/index.html`: a secure origin, whose storage stays the
 * same whatever port the server has.
 */
const PAGE_URL = /^http:\/\/([^/]+)\.([a-z]+)\.localhost(?=\/)/;

export function toPageUrl(address: string): string {
  const { protocol, host, pathname, search, hash } = new URL(address);
  return `http://${host}.${protocol.slice(0, -1)}.localhost${pathname}${search}${hash}`;
}

/** The address as the program knows it; addresses of others stay as they are. */
export function toProgramUrl(url: string): string {
  return url.replace(PAGE_URL, '$2://$1');
}

/** Has Chromium take the pages of these schemes from the server on this port. */
export function pageHostSwitch(schemes: string[], port: number): string {
  const rules = schemes.map((scheme) => `MAP *.${scheme}.localhost 127.0.0.1:${port}`);
  return `--host-resolver-rules=${rules.join(',')}`;
}
