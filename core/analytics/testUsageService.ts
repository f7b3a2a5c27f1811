/*
 * Runs an HTTP server on the loopback address that collects the events of the batches it receives,
 * and can be told to answer with another status.
 */
import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { text } from 'node:stream/consumers';
import type { CapturedEvent } from './analyticsClient';

/** A usage service on a port of its own, which keeps what it is sent. */
export async function startUsageService() {
  const events: CapturedEvent[] = [];
  let status = 200;
  const server = createServer(async (request, response) => {
    const { batch } = JSON.parse(await text(request));
    // A refused batch isn't kept, so one that is sent again counts once.
    if (status === 200) events.push(...batch);
    response.writeHead(status).end();
  });
  // Port 0 lets the system pick a free one, known only after listening.
  await once(server.listen(0, '127.0.0.1'), 'listening');
  return {
    address: `http://127.0.0.1:${(server.address() as AddressInfo).port}/`,
    events,
    names: () => events.map(({ event }) => event),
    answerWith(code: number): void {
      status = code;
    },
    close: () => server.close(),
  };
}
