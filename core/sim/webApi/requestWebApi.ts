import { errorText } from '@common/text/errors';

export const webApiPath = '/api/v3';

interface WebApiRequest {
  method?: 'GET' | 'PATCH' | 'POST';
  /** Sent as JSON. */
  body?: unknown;
  /** How long the answer may take to begin. */
  timeoutMs?: number;
  /** Ends the request, and an answer that has begun. */
  signal?: AbortSignal;
}

/** One request to X-Plane's own web server on this computer. Fails when no answer begins. */
export async function requestWebApi(
  port: number,
  path: string,
  { method = 'GET', body, timeoutMs, signal }: WebApiRequest = {},
): Promise<Response> {
  const abort = new AbortController();
  const timer =
    timeoutMs &&
    setTimeout(() => abort.abort(new Error(`no answer within ${timeoutMs} ms`)), timeoutMs);
  try {
    return await fetch(`http://localhost:${port}${path}`, {
      method,
      headers: {
        Accept: 'application/json',
        ...(body !== undefined && { 'Content-Type': 'application/json' }),
      },
      body: body === undefined ? null : JSON.stringify(body),
      signal: signal ? AbortSignal.any([signal, abort.signal]) : abort.signal,
    });
  } finally {
    clearTimeout(timer);
  }
}

/** The content of an answer, or null where X-Plane answered with an error. */
export async function readJson(response: Response): Promise<unknown> {
  if (response.ok) return response.json();
  await response.body?.cancel();
  return null;
}

/** What went wrong below a failed request, such as "ECONNRESET: read ECONNRESET". */
export function describeFetchError(error: unknown): string {
  const cause = causeOf(error);
  if (typeof cause?.message !== 'string') return errorText(error);
  const label = [cause.code, cause.name].find((text) => typeof text === 'string');
  return [label, cause.message].filter((text) => text).join(': ');
}

/** Whether nothing listened, so that the request never arrived. */
export const wasRefused = (error: unknown): boolean => causeOf(error)?.code === 'ECONNREFUSED';

function causeOf(error: unknown): { code?: unknown; name?: unknown; message?: unknown } | null {
  const cause = error instanceof Error ? error.cause : null;
  return typeof cause === 'object' ? cause : null;
}
