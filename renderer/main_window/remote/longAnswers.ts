import type { RemoteCallResult } from '@common/remote/tabletFrame';

/** Fetches the answers that are too long for a message. Their addresses stand for their content. */
export function createLongAnswers() {
  /** By operation: one that answers the same as before is not fetched again. */
  const latest = new Map<string, { address: string; result: Promise<RemoteCallResult> }>();
  let downloads = new AbortController();

  return {
    fetch(operation: string, address: string): Promise<RemoteCallResult> {
      const known = latest.get(operation);
      if (known?.address === address) return known.result;
      const result = download(address, downloads.signal);
      latest.set(operation, { address, result });
      result.catch(() => latest.delete(operation));
      return result;
    },

    /** Ends what is under way, which may never come to an end by itself. */
    cancel(): void {
      downloads.abort();
      downloads = new AbortController();
    },
  };
}

async function download(address: string, signal: AbortSignal): Promise<RemoteCallResult> {
  const response = await fetch(address, { signal });
  if (!response.ok) throw new Error(`${address} was refused: ${response.status}`);
  return response.json();
}
