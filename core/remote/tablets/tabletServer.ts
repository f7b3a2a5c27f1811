/*
 * Serves pages and answers over HTTP and carries calls and events over WebSockets, all on one port
 * and behind one access guard. A request is checked first and then gets a kept long answer or the
 * page, while an upgrade that passes becomes an entry in `tablets`. That map is what broadcasts,
 * pings and disconnects go through, and an entry leaves it only when its socket has closed. Frames
 * from a tablet go to the registry, and results return under the id of their call. `stop` first
 * bars new connections, then closes those there are, then the HTTP server.
 */
import { randomUUID } from 'node:crypto';
import type { IncomingMessage, RequestListener, ServerResponse } from 'node:http';
import type { Duplex } from 'node:stream';
import type { TabletClient } from '@common/remote/access';
import type { LinkClosing } from '@common/remote/tabletFrame';
import type { CallSender, OperationRegistry } from '@core/bridge/registry';
import type { LogLevels } from '@core/logging/logger';
import { type WebSocket, WebSocketServer } from 'ws';
import { addressOf, createAccessGuard } from '../access/accessGuard';
import { answerText, createHttpServer } from '../access/httpServer';
import { createQuietLog } from '../access/quietLog';
import { createLongAnswers } from './longAnswers';
import { createEventFrames, readFrame } from './tabletFrames';
import { pairingCookie, readTabletToken, tokenInAddress } from './tabletToken';

interface TabletServerDeps {
  registry: Pick<OperationRegistry, 'serveRemoteInvoke' | 'serveRemoteSend'>;
  getToken: () => string;
  servePage: RequestListener;
  onClientConnected: (clients: TabletClient[]) => void;
  onClientDisconnected: (clientId: string) => void;
  onClientsChanged: (clients: TabletClient[]) => void;
  log: Pick<LogLevels, 'info' | 'warn'>;
}

interface Tablet {
  client: TabletClient;
  socket: WebSocket;
  /** Questions for a sign of life since it last gave one. */
  unansweredPings: number;
}

export type TabletServer = Awaited<ReturnType<typeof startTabletServer>>;

const SOCKET_PATH = '/ws';
/**
 * Limits one incoming message to 16,777,216 bytes. `ws` closes a connection that sends a larger
 * one.
 */
const MAX_FRAME_BYTES = 16 * 1024 * 1024;
/** Live data are small and many, and the network is near: only long answers are worth packing. */
const PACKED_FROM_BYTES = 64 * 1024;
/** What a slow network carries in a few seconds, packed. */
const MAX_ANSWER_CHARS = 1_000_000;
const PING_EVERY_MS = 10_000;
/** On a weak network a long answer can hold up the next one for a while. */
const MAX_UNANSWERED_PINGS = 2;
/** For browsers that don't answer the end of their connection. */
const CLOSING_TIME_MS = 1_000;

/** Serves the front end to browsers on the local network, and the bridge behind it. */
export async function startTabletServer(
  { port, host = '0.0.0.0' }: { port: number; host?: string },
  deps: TabletServerDeps,
) {
  const { registry, getToken, log } = deps;
  // By client id. An entry can belong to a socket that is already closing, so whoever sends has to
  // look at its state first.
  const tablets = new Map<string, Tablet>();
  const eventFrame = createEventFrames();
  const longAnswers = createLongAnswers();
  const warn = createQuietLog(log);
  const guard = createAccessGuard({ getToken, readToken: readTabletToken });
  const http = createHttpServer(answerRequest, warn);
  // Once set, it is never taken back: a stopped server takes no more connections.
  let isStopping = false;
  const endpoint = new WebSocketServer({
    noServer: true,
    maxPayload: MAX_FRAME_BYTES,
    perMessageDeflate: {
      threshold: PACKED_FROM_BYTES,
      serverNoContextTakeover: true,
      clientNoContextTakeover: true,
    },
  });
  http.server.on('upgrade', upgrade);

  const clients = () => [...tablets.values()].map(({ client }) => client);

  function answerRequest(request: IncomingMessage, response: ServerResponse): void {
    const access = guard.check(request);
    if (access === 'ok') {
      // Only an address with the token needs the cookie set. The check has passed by then, and
      // later requests from this browser do without the token in the address.
      if (tokenInAddress(request)) response.setHeader('Set-Cookie', pairingCookie(getToken()));
      // Long answers lie behind the same check as the pages. A path that belongs to none of them
      // falls through to the page.
      if (!longAnswers.serve(pathOf(request), response)) deps.servePage(request, response);
      return;
    }
    warn(`Tablet access: ${access} request from ${addressOf(request)} for ${pathOf(request)}`);
    if (access === 'rate-limited') answerText(response, 429, 'Too many attempts');
    else answerText(response, 401, 'Scan the QR code in Corvane');
  }

  function upgrade(request: IncomingMessage, socket: Duplex, head: Buffer): void {
    // The HTTP server has let go of the connection, and its failures end the program if unheard.
    socket.on('error', (error) => warn(`Tablet socket error: ${error.message}`));
    const refusal = refusalOf(request);
    if (refusal) {
      warn(`Tablet access: upgrade refused (${refusal[0]}) from ${addressOf(request)}`);
      // An upgrade has no response object, so the status line is written by hand, such as
      // `HTTP/1.1 404 Not Found`. The socket is destroyed once that is written, as the other side
      // might never close its own end.
      socket.end(`HTTP/1.1 ${refusal.join(' ')}\r\nConnection: close\r\n\r\n`, () =>
        socket.destroy(),
      );
      return;
    }
    endpoint.handleUpgrade(request, socket, head, (client) => attach(client, request));
  }

  // Null lets the connection through. The order decides which status is seen: a wrong path gives
  // 404 even without a token, and the origin counts only for a request that is paired.
  function refusalOf(request: IncomingMessage): [status: number, text: string] | null {
    if (isStopping) return [503, 'Service Unavailable'];
    if (pathOf(request) !== SOCKET_PATH) return [404, 'Not Found'];
    if (guard.check(request) !== 'ok') return [401, 'Unauthorized'];
    const { origin, host: ownHost } = request.headers;
    // Pages of other sites can ask for a connection too, and the browser would add the cookie.
    if (origin && (URL.parse(origin)?.host ?? null) !== ownHost) return [403, 'Forbidden'];
    return null;
  }

  function attach(socket: WebSocket, request: IncomingMessage): void {
    const client: TabletClient = {
      id: `remote:${randomUUID()}`,
      ip: addressOf(request),
      userAgent: request.headers['user-agent'] ?? '',
      connectedAt: new Date().toISOString(),
    };
    const tablet: Tablet = { client, socket, unansweredPings: 0 };
    // False from the moment that closing begins, not only once the socket is closed.
    const isOpen = () => socket.readyState === socket.OPEN;
    const sender: CallSender = {
      id: client.id,
      send(name, ...args) {
        if (isOpen()) sendEvent(socket, name, args);
      },
      isDestroyed: () => !isOpen(),
    };
    tablets.set(client.id, tablet);

    socket.on('pong', () => {
      tablet.unansweredPings = 0;
    });
    socket.on('message', (data) => {
      tablet.unansweredPings = 0;
      // A connection that is being closed still delivers what its tablet had sent.
      if (isOpen()) void serveFrame(data.toString());
    });
    socket.on('error', (error) => warn(`Tablet socket error: ${error.message}`));
    // Comes after an orderly end and after `terminate` alike, so this is the one place that
    // removes a tablet. It is removed before `clients()` is read, so the callbacks get the list
    // without it.
    socket.on('close', () => {
      tablets.delete(client.id);
      log.info(`Tablet disconnected: ${client.ip}`);
      deps.onClientDisconnected(client.id);
      deps.onClientsChanged(clients());
    });

    // Nobody waits for this, so a slow call does not hold up the next frame and answers can leave
    // in another order than their calls came. The id tells the tablet which call an answer belongs
    // to.
    async function serveFrame(text: string): Promise<void> {
      const frame = readFrame(text);
      if (frame?.t === 'send') registry.serveRemoteSend(sender, frame.ch, frame.args);
      if (frame?.t !== 'req') return;
      const result = await registry.serveRemoteInvoke(sender, frame.ch, frame.args);
      // The tablet may have gone while the call was running.
      if (!isOpen()) return;
      const json = JSON.stringify(result);
      // Longer results are kept for a separate request, and the frame holds only their address, so
      // that events are not stuck behind them. The length is in characters, not bytes.
      const answer = json.length > MAX_ANSWER_CHARS ? { address: longAnswers.keep(json) } : result;
      socket.send(JSON.stringify({ t: 'res', id: frame.id, ...answer }));
    }

    log.info(`Tablet connected: ${client.ip} (${client.userAgent})`);
    deps.onClientConnected(clients());
    deps.onClientsChanged(clients());
  }

  function sendEvent(socket: WebSocket, name: string, args: unknown[]): void {
    // The frame is a buffer, which `ws` would otherwise send as a binary message instead of text.
    socket.send(eventFrame(name, args), { binary: false });
  }

  function disconnectAll(closing: LinkClosing): void {
    // The list is fixed now, so a tablet that pairs again within the closing time is not cut off
    // by the timer. Ending a socket that has closed by then does nothing.
    const sockets = [...tablets.values()].map(({ socket }) => socket);
    for (const socket of sockets) socket.close(closing.code, closing.reason);
    setTimeout(() => {
      for (const socket of sockets) socket.terminate();
    }, CLOSING_TIME_MS).unref();
  }

  // Runs every 10 seconds. For a tablet that has gone silent, the first round raises the count to
  // 1, the second to 2, and the third finds 2 and ends it, 20 seconds after the first unanswered
  // ping. A pong or any message sets the count back to 0.
  function endSilent(): void {
    for (const tablet of tablets.values()) {
      if (tablet.unansweredPings === MAX_UNANSWERED_PINGS) tablet.socket.terminate();
      tablet.unansweredPings++;
      tablet.socket.ping();
    }
  }

  // Comes after the handlers are in place, so no request finds them missing. The port returned
  // differs from the one asked for when that was 0.
  const boundPort = await http.listen(port, host);
  log.info(`Tablet access server listening on ${host}:${boundPort}`);
  const pings = setInterval(endSilent, PING_EVERY_MS).unref();

  return {
    port: boundPort,
    clients,
    disconnectAll,

    /** Sends an event to every tablet. */
    broadcast(name: string, args: unknown[]): void {
      for (const { socket } of tablets.values()) {
        if (socket.readyState === socket.OPEN) sendEvent(socket, name, args);
      }
    },

    async stop(closing: LinkClosing): Promise<void> {
      // Set before the tablets are disconnected, as a connection accepted after that would be
      // missing from the list that is closed.
      isStopping = true;
      clearInterval(pings);
      disconnectAll(closing);
      await http.close();
    },
  };
}

/** Without the query, which can hold a token. */
function pathOf({ url = '' }: IncomingMessage): string {
  // Turns `/?token=abc` into `/`. The cut at 200 characters keeps log lines short whatever was
  // asked for.
  return url.replace(/\?.*/s, '').slice(0, 200);
}
