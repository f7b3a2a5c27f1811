import { randomUUID } from 'node:crypto';
import { once } from 'node:events';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { toProgramUrl } from './pageAddress';

type PageHandler = (request: Request) => Response | Promise<Response>;

export type PageServer = Awaited<ReturnType<typeof startPageServer>>;

/** Serves the pages of the program's own schemes to its windows, and nothing else. */
export async function startPageServer(handlers: ReadonlyMap<string, PageHandler>) {
  const parcels = new Map<string, string>();
  const server = createServer((request, response) => void answer(request, response));
  server.listen(0, '127.0.0.1');
  await once(server, 'listening');

  async function answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const { url = '/', headers } = request;
    const address = toProgramUrl(`http://${headers.host}${url}`);
    const handler = handlers.get(address.slice(0, address.indexOf(':')));
    if (!handler) {
      response.writeHead(404).end();
      return;
    }
    const parcel = parcels.get(url);
    if (parcel) {
      parcels.delete(url);
      // The browser would keep up to a gigabyte of what nobody can ask for again.
      response.writeHead(200, { 'Cache-Control': 'no-store' }).end(parcel);
      return;
    }
    try {
      const page = await handler(new Request(address));
      response.writeHead(page.status, Object.fromEntries(page.headers));
      response.end(Buffer.from(await page.arrayBuffer()));
    } catch (error) {
      console.error(`No answer for ${address}:`, error);
      response.writeHead(500).end();
    }
  }

  return {
    port: (server.address() as AddressInfo).port,
    /** Keeps a text until a page fetches it, once, from the path answered. */
    keepForPage(text: string): string {
      const path = `/parcels/${randomUUID()}`;
      parcels.set(path, text);
      return path;
    },
    close: () => server.close(),
  };
}
