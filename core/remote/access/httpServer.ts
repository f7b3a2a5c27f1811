import { once } from 'node:events';
import { createServer, type RequestListener, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';

/** Far more than all tablets need, and few enough to leave the program's own files their handles. */
const MAX_CONNECTIONS = 500;
const HEADERS_TIMEOUT_MS = 10_000;
const REQUEST_TIMEOUT_MS = 30_000;
/** Time for what is still under way, before a connection is cut. */
const CLOSING_TIME_MS = 1_000;

/** An HTTP server that neither idle nor endless requests can wear down. */
export function createHttpServer(answer: RequestListener, warn: (message: string) => void) {
  const server = createServer(
    {
      headersTimeout: HEADERS_TIMEOUT_MS,
      requestTimeout: REQUEST_TIMEOUT_MS,
      connectionsCheckingInterval: HEADERS_TIMEOUT_MS / 2,
    },
    (request, response) => {
      response.on('finish', () => {
        if (!request.complete) setTimeout(() => request.destroy(), CLOSING_TIME_MS).unref();
      });
      answer(request, response);
    },
  );
  server.maxConnections = MAX_CONNECTIONS;

  return {
    server,

    /** Answers the port, which 0 leaves to the system. */
    async listen(port: number, host: string): Promise<number> {
      server.listen(port, host);
      await once(server, 'listening');
      // Such as no more handles for a connection: unheard, it would end the program.
      server.on('error', (error) => warn(`Connection not taken: ${error.message}`));
      return (server.address() as AddressInfo).port;
    },

    /** Resolves when the port is free again. */
    async close(): Promise<void> {
      if (!server.listening) return;
      const closed = once(server, 'close');
      server.close();
      const cut = setTimeout(() => server.closeAllConnections(), CLOSING_TIME_MS).unref();
      await closed;
      clearTimeout(cut);
    },
  };
}

export function answerText(
  response: ServerResponse,
  status: number,
  text: string,
  headers: Record<string, string> = {},
): void {
  response.writeHead(status, { 'Content-Type': 'text/plain', ...headers }).end(text);
}
