/*
 * Sends requests to outside services and turns their outcome, good or bad, into an answer with
 * data and an error text. Requests go through `receive`, which applies the limits, collects the
 * body and catches failures. `fetchText` judges the status and decodes the text, and `fetchJson`
 * checks that text against a schema; downloads and redirects judge the result of `receive`
 * themselves. A failure is logged by the function that recognises it, and requests share no state.
 */
import type { Fetched } from '@common/feeds/fetched';
import { describeMisfit } from '@common/feeds/keepValid';
import { errorText } from '@common/text/errors';
import { parseJson } from '@common/text/parseJson';
import type { Logger } from '@core/logging/logger';
import type { ZodType } from 'zod';

export type ProxyFetch = HttpClient['proxyFetch'];
export type ProxyDownload = HttpClient['proxyDownload'];
/**
 * Derived from what createHttpClient returns, so a changed signature reaches these types by
 * itself.
 */
export type HttpClient = ReturnType<typeof createHttpClient>;

export interface RequestLimits {
  /**
   * Leave a limit out to get its default.
   */
  timeoutMs?: number;
  maxBytes?: number;
}

/** Nobody asks without limits: a service that has gone wrong can answer for ever. */
const DEFAULT_LIMITS = { timeoutMs: 15_000, maxBytes: 64 * 1024 * 1024 };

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
  /** Answers an error for every status but 200 and 204, and with it the text of the error page. */
  const proxyFetch = (address: string, limits?: RequestLimits): Promise<Fetched> =>
    fetchText('proxyFetch', address, limits);

  /** The way to everything that is JSON: what is answered fits the schema. */
  async function fetchJson<Data>(
    address: string,
    schema: ZodType<Data>,
    limits?: RequestLimits,
  ): Promise<Fetched<Data>> {
    const startedAt = performance.now();
    const answer = await fetchText('fetchJson', address, limits, {
      headers: { Accept: 'application/json' },
    });
    // fetchText has logged this error already. The text of an error page is dropped, as it was
    // never checked against the schema.
    if (answer.error || answer.data === null) return { ...answer, data: null };

    const json = parseJson(answer.data);
    const { data, error: misfit } = schema.safeParse(json);
    if (!misfit) return { ...answer, data };
    // Text that is not JSON reaches the schema as undefined; when that is refused, the plain
    // reason is given in place of the misfit.
    const error = json === undefined ? 'Not JSON' : `Unexpected answer: ${describeMisfit(misfit)}`;
    warn('fetchJson', address, startedAt, error);
    return { ...answer, data: null, error };
  }

  async function proxyDownload(
    address: string,
    limits?: RequestLimits,
  ): Promise<Fetched<Uint8Array<ArrayBuffer>>> {
    const startedAt = performance.now();
    const { statusCode = 0, body, failure } = await receive(address, limits);
    const isSuccess = statusCode >= 200 && statusCode < 300;
    const error = failure ?? (isSuccess ? null : `HTTP ${statusCode}`);
    if (error) warn('proxyDownload', address, startedAt, error);
    // Without a response the status is 0, and spreading 0 adds nothing, so the field is left out.
    // A body that breaks off after the head gives no data, but keeps the status.
    return { data: error ? null : body, error, ...(statusCode && { statusCode }) };
  }

  /** Where a service sends whoever asks it for an address. */
  async function findRedirect(address: string, limits?: RequestLimits): Promise<Fetched> {
    const startedAt = performance.now();
    // Otherwise fetch would follow the redirect, and the headers would be those of the page at its
    // end.
    const answer = await receive(address, limits, { redirect: 'manual' });
    const location = answer.headers?.get('Location') ?? null;
    // The header decides, not the status: a 302 without Location gives "HTTP 302". The location is
    // answered as the service wrote it, and can be relative.
    const error = answer.failure ?? (location ? null : `HTTP ${answer.statusCode}`);
    if (error) warn('findRedirect', address, startedAt, error);
    return { data: location, error };
  }

  async function fetchText(
    caller: string,
    address: string,
    limits?: RequestLimits,
    init?: RequestInit,
  ): Promise<Fetched> {
    const startedAt = performance.now();
    const { statusCode, body, failure } = await receive(address, limits, init);
    const isSuccess = statusCode === 200 || statusCode === 204;
    const error = failure ?? (isSuccess ? null : `HTTP ${statusCode}`);
    if (error) warn(caller, address, startedAt, error);
    // Null means that `receive` failed. An empty answer is a buffer of length zero, which is
    // truthy and goes on to be decoded.
    if (!body) return { data: null, error };

    const text = new TextDecoder().decode(body);
    // An empty 204 gives an empty text, an empty 404 gives null, and a 201 with "made" gives both
    // the text and an error.
    return { data: text === '' && error ? null : text, error, statusCode };
  }

  /** The time-out covers the body too, whether or not `fetch` ends it when the request is aborted. */
  async function receive(address: string, limits?: RequestLimits, init?: RequestInit) {
    const { timeoutMs, maxBytes } = { ...DEFAULT_LIMITS, ...limits };
    const request = new AbortController();
    // Declared outside `load`, so that the status is still known in the catch when the body fails.
    let response: Response | undefined;
    let timer: NodeJS.Timeout | undefined;

    // Never resolves: it can end the race by failing, or stay pending once the timer is cleared.
    const timeout = new Promise<never>((_resolve, reject) => {
      timer = setTimeout(() => reject(new Error(`Timeout after ${timeoutMs}ms`)), timeoutMs);
    });
    const load = async () => {
      // Headers are spread, so they must come as a plain object; the caller's stand last and can
      // replace the User-Agent. `signal` follows `init`, so the abort below reaches the request.
      response = await fetch(address, {
        ...init,
        headers: { 'User-Agent': `Corvane/${appVersion}`, ...init?.headers },
        signal: request.signal,
      });
      return readBody(response, maxBytes);
    };

    try {
      const body = await Promise.race([load(), timeout]);
      return { ...headOf(response), body, failure: null };
    } catch (error) {
      return { ...headOf(response), body: null, failure: errorText(error) };
    } finally {
      clearTimeout(timer);
      // Ends the transfer after a time-out or an oversized body, which would otherwise run on
      // unread. After a complete answer there is nothing left to stop.
      request.abort();
    }
  }

  /** Warnings go into crash reports too, and a query can name the pilot or open a shared plan. */
  function warn(caller: string, address: string, startedAt: number, error: string): void {
    const elapsedMs = Math.round(performance.now() - startedAt);
    // An address ending in "/plan?username=ann" is logged up to "/plan".
    const withoutQuery = address.replace(/\?.*/, '');
    logger.main.warn(`${caller} ${withoutQuery} failed in ${elapsedMs}ms: ${error}`);
  }

  return { proxyFetch, fetchJson, proxyDownload, findRedirect };
}

const headOf = (response: Response | undefined) => ({
  statusCode: response?.status,
  headers: response?.headers,
});

async function readBody(response: Response, maxBytes: number): Promise<Uint8Array<ArrayBuffer>> {
  const chunks: Uint8Array[] = [];
  let size = 0;
  // A response without a body, as with 204, yields no chunks and ends as an empty buffer.
  for await (const chunk of response.body ?? []) {
    size += chunk.length;
    // Checked before the chunk is kept, so no more than `maxBytes` are ever collected. Throwing
    // also leaves the loop, which cancels the stream.
    if (size > maxBytes) throw new Error(`Response larger than ${maxBytes} bytes`);
    chunks.push(chunk);
  }
  return Buffer.concat(chunks);
}
