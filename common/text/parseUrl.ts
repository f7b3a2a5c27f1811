/** What `URL.parse` does, which older tablets lack. */
export function parseUrl(address: string): URL | null {
  return URL.canParse(address) ? new URL(address) : null;
}
