import { Readable } from 'node:stream';
import type { App, Net } from 'electron';
import type { Fetch } from './outsideFetch';

/** Every request asks anew, and no service learns from a cookie who asked it before. */
const AS_A_STRANGER = { cache: 'no-store', credentials: 'omit' } as const;
const WITHOUT_BODY = [204, 205, 304];

/**
 * Asks the internet as the system does, through its proxy and with its certificates: virus scanners
 * and companies read along, and Node's own requests would fail there.
 */
export function createSystemFetch({
  app,
  net,
}: {
  app: Pick<App, 'whenReady'>;
  net: Pick<Net, 'fetch' | 'request'>;
}): Fetch {
  return async (address, init) => {
    await app.whenReady();
    if (init?.redirect === 'manual') return fetchOneStep(net, address, init);
    return net.fetch(address, { ...AS_A_STRANGER, ...init });
  };
}

/** `net.fetch` fails where it must not follow a redirect, and doesn't tell where that leads. */
function fetchOneStep(
  net: Pick<Net, 'request'>,
  url: string,
  { headers, signal }: RequestInit,
): Promise<Response> {
  const answer = Promise.withResolvers<Response>();
  const request = net.request({
    ...AS_A_STRANGER,
    url,
    redirect: 'manual',
    headers: Object.fromEntries(new Headers(headers)),
  });
  signal?.addEventListener('abort', () => {
    request.abort();
    answer.reject(signal.reason);
  });
  request.on('redirect', (status, _method, location) =>
    answer.resolve(new Response(null, { status, headers: { location } })),
  );
  request.on('response', (message) => {
    const { statusCode: status } = message;
    // The typings leave out that the message is a stream.
    const body = Readable.toWeb(message as unknown as Readable) as ReadableStream<Uint8Array>;
    answer.resolve(new Response(WITHOUT_BODY.includes(status) ? null : body, { status }));
  });
  request.on('error', answer.reject);
  request.end();
  return answer.promise;
}
