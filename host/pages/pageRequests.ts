import type { DevtoolsSession, PausedRequest } from '../chromium/devtools';
import { toProgramUrl } from './pageAddress';

/**
 * In demos and tests, the server that this setting names stands in for outside ones. It finds the
 * name of the server that was meant at the beginning of the path.
 */
const standIn = process.env.CORVANE_OUTSIDE_SERVICES;

/** Lets the program refuse the documents that a page wants to go to. */
export async function watchRequests(
  session: DevtoolsSession,
  mayOpen: (url: string, frameId: string) => boolean,
): Promise<void> {
  async function answer(paused: PausedRequest): Promise<void> {
    const { requestId, frameId, request, resourceType } = paused;
    if (resourceType === 'Document' && !mayOpen(toProgramUrl(request.url), frameId)) {
      await session.send('Fetch.failRequest', { requestId, errorReason: 'Aborted' });
    } else if (resourceType === 'Document' || !(await answerFromStandIn(session, paused))) {
      await session.send('Fetch.continueRequest', { requestId });
    }
  }

  session.on('Fetch.requestPaused', (paused) => {
    answer(paused).catch(() => undefined); // The page has given up the request, or has gone.
  });
  const outside = standIn ? [{ urlPattern: 'https://*' }] : [];
  await session.send('Fetch.enable', { patterns: [{ resourceType: 'Document' }, ...outside] });
}

/** False where the stand-in doesn't know the service: then the real server is asked. */
async function answerFromStandIn(
  session: DevtoolsSession,
  { requestId, request }: PausedRequest,
): Promise<boolean> {
  const { host, pathname, search } = new URL(request.url);
  const answer = await fetch(`${standIn}/${host}${pathname}${search}`);
  // What a service itself says of an address that it has nothing for comes with its type.
  if (answer.status === 404 && !answer.headers.has('Content-Type')) return false;
  await session.send('Fetch.fulfillRequest', {
    requestId,
    responseCode: answer.status,
    responseHeaders: [
      { name: 'Content-Type', value: answer.headers.get('Content-Type') ?? '' },
      { name: 'Access-Control-Allow-Origin', value: '*' },
    ],
    body: Buffer.from(await answer.arrayBuffer()).toString('base64'),
  });
  return true;
}
