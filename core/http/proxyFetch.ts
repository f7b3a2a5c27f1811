import type { Fetched } from '@common/feeds/fetched';
import { errorText } from '@common/text/errors';
import type { Logger } from '@core/logging/logger';

export type ProxyFetch = HttpClient['proxyFetch'];
export type ProxyDownload = HttpClient['proxyDownload'];
export type HttpClient = ReturnType<typeof createHttpClient>;

const DEFAULT_TIMEOUT_MS = 15_000;

/** The back end's requests to outside services. They never throw: `error` says what went wrong. */
export function createHttpClient({
  fetch,
  appVersion,
  logger,
}: {
  fetch: (address: string, init: RequestInit) => Promise<Response>;
  appVersion: string;
  logger: Logger;
}) {
  /** Answers an error for every status but 200, and with it the text of the error page. */
  async function proxyFetch(
    address: string,
    { timeoutMs = DEFAULT_TIMEOUT_MS, maxBytes = Number.POSITIVE_INFINITY } = {},
  ): Promise<Fetched> {
    const startedAt = performance.now();
    const { statusCode, body, failure } = await receive(address, timeoutMs, maxBytes);
    const error = failure ?? (statusCode === 200 ? null : `HTTP ${statusCode}`);
    if (error) warn('proxyFetch', address, startedAt, error);
    if (!body) return { data: null, error };

    const text = new TextDecoder().decode(body);
    return { data: text === '' && error ? null : text, error, statusCode };
  }

  async function proxyDownload(
    address: string,
    { timeoutMs = DEFAULT_TIMEOUT_MS } = {},
  ): Promise<Fetched<Uint8Array<ArrayBuffer>>> {
    const startedAt = performance.now();
    const { statusCode = 0, body, failure } = await receive(address, timeoutMs);
    const isSuccess = statusCode >= 200 && statusCode < 300;
    const error = failure ?? (isSuccess ? null : `HTTP ${statusCode}`);
    if (error) warn('proxyDownload', address, startedAt, error);
    return { data: error ? null : body, error, ...(statusCode && { statusCode }) };
  }

  /** The time-out covers the body too, whether or not `fetch` ends it when the request is aborted. */
  async function receive(address: string, timeoutMs: number, maxBytes = Number.POSITIVE_INFINITY) {
    const request = new AbortController();
    let statusCode: number | undefined;
    let timer: NodeJS.Timeout | undefined;

    const timeout = new Promise<never>((_resolve, reject) => {
      timer = setTimeout(() => reject(new Error(`Timeout after ${timeoutMs}ms`)), timeoutMs);
    });
    const load = async () => {
      const response = await fetch(address, {
        headers: { 'User-Agent': `Corvane/${appVersion}` },
        signal: request.signal,
      });
      statusCode = response.status;
      return readBody(response, maxBytes);
    };

    try {
      const body = await Promise.race([load(), timeout]);
      return { statusCode, body, failure: null };
    } catch (error) {
      return { statusCode, body: null, failure: errorText(error) };
    } finally {
      clearTimeout(timer);
      request.abort();
    }
  }

  /** Warnings go into crash reports too, and a query can name the pilot or open a shared plan. */
  function warn(caller: string, address: string, startedAt: number, error: string): void {
    const elapsedMs = Math.round(performance.now() - startedAt);
    const withoutQuery = address.replace(/\?.*/, '');
    logger.main.warn(`${caller} ${withoutQuery} failed in ${elapsedMs}ms: ${error}`);
  }

  return { proxyFetch, proxyDownload };
}

async function readBody(response: Response, maxBytes: number): Promise<Uint8Array<ArrayBuffer>> {
  const chunks: Uint8Array[] = [];
  let size = 0;
  for await (const chunk of response.body ?? []) {
    size += chunk.length;
    if (size > maxBytes) throw new Error(`Response larger than ${maxBytes} bytes`);
    chunks.push(chunk);
  }
  return Buffer.concat(chunks);
}
