export type Fetch = (address: string, init?: RequestInit) => Promise<Response>;

/**
 * Asks outside services. In demos and tests, the server `standIn` answers for all of them: it finds
 * the name of the one that was meant at the beginning of the path. Packaged builds know no such
 * server: what a pilot asks and sends is for the service alone.
 */
export function createOutsideFetch({
  isPackaged,
  standIn,
  fetch,
}: {
  isPackaged: boolean;
  standIn: string | undefined;
  fetch: Fetch;
}): Fetch {
  if (isPackaged || !standIn) return fetch;
  return (address, init) => fetch(address.replace(/^https:\//, standIn), init);
}
