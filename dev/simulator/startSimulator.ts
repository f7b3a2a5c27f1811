import { once } from 'node:events';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { text } from 'node:stream/consumers';
import type { FlightInit } from '@common/sim/flightInit';
import type { DatarefValue } from '@common/sim/simActions';
import { WebSocketServer } from 'ws';
import { createNumbering } from './webApi/numbering';
import {
  type ApiAnswer,
  type ApiContext,
  answerRequest,
  NEWEST_VERSION,
  type SimulatorVersion,
} from './webApi/restApi';
import { type StreamClient, serveStream } from './webApi/stream';
import { sampleInstallation } from './world/installation';
import { type FlightProblem, type PlannedFlight, planFlight } from './world/plannedFlight';
import { createWorld } from './world/world';

const HOST = '127.0.0.1';
const TICK_MS = 100;

export type Simulator = Awaited<ReturnType<typeof startSimulator>>;

/**
 * Stands in for a running X-Plane as far as its web API shows it, and does to those who listen what
 * real ones do: it pauses, stalls, drops connections, quits and starts again. The flight begins
 * when somebody looks.
 */
export async function startSimulator(wantedPort = 0, installation = sampleInstallation) {
  let starts = 0;
  let run = createRun();
  let isStalled = false;
  let flightAnswer: ApiAnswer | 'drop' | null = null;
  const requests: string[] = [];
  const clients = new Set<StreamClient>();

  function createRun(): ApiContext {
    starts++;
    const numbering = () => createNumbering(starts);
    return {
      world: createWorld(),
      datarefs: numbering(),
      commands: numbering(),
      installation,
      version: NEWEST_VERSION,
    };
  }

  async function answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const { method = '', url = '' } = request;
    const body = await text(request);
    requests.push(`${method} ${decodeURIComponent(url)} ${body}`.trim());
    if (isStalled) return;

    const ordered = url.endsWith('/flight') ? flightAnswer : null;
    const asked = { method, url: new URL(url, `http://${HOST}`), body };
    const { status, body: content } =
      ordered === null || ordered === 'drop' ? answerRequest(run, asked) : ordered;
    if (ordered === 'drop') {
      request.socket.destroy();
      return;
    }
    response.writeHead(status, { 'Content-Type': 'application/json' }).end(content);
  }

  const server = createServer((request, response) => {
    answer(request, response).catch((error: unknown) => response.writeHead(400).end(String(error)));
  });
  const sockets = new WebSocketServer({ server, path: '/api/v3', autoPong: false });
  sockets.on('connection', (socket) => {
    const client = serveStream(socket, run);
    clients.add(client);
    socket.on('close', () => clients.delete(client));
    socket.on('ping', (data) => {
      if (!isStalled) socket.pong(data);
    });
    run.world.start();
  });

  async function listen(port: number): Promise<void> {
    // They pass on what becomes of their server.
    const listening = once(sockets, 'listening');
    server.listen(port, HOST);
    await listening;
  }
  await listen(wantedPort);
  const { port } = server.address() as AddressInfo;

  let speed = 1;
  let lastTickAt = performance.now();
  let ticker = setInterval(tick, TICK_MS);
  function tick(): void {
    const now = performance.now();
    const elapsedS = (speed * (now - lastTickAt)) / 1000;
    lastTickAt = now;
    if (isStalled) return;
    run.world.advance(elapsedS);
    for (const client of clients) client.sendChanges();
  }

  function dropLink(): void {
    for (const socket of sockets.clients) socket.terminate();
  }

  function quit(): Promise<void> {
    dropLink();
    server.closeAllConnections();
    return new Promise((resolve) => server.close(() => resolve()));
  }

  return {
    port,
    /** Every request that came in, such as "GET /api/capabilities". */
    requests,
    /** Begins with a flight, as X-Plane does with the one of its command line. */
    startFlight(flight: FlightInit): FlightProblem | null {
      const planned = planFlight(flight, installation);
      if (typeof planned === 'string') return planned;
      run.world.startFlight(planned);
      return null;
    },
    /** The flights that came in, each as it was sent. */
    flights: (): unknown[] =>
      requests.flatMap((request) => {
        const [, body] = /^POST \S+\/flight (.*)$/s.exec(request) ?? [];
        return body ? [JSON.parse(body).data] : [];
      }),
    /** The datarefs that somebody listens to. */
    subscriptions: () => [...clients].flatMap((client) => client.subscriptions()),
    /** Any dataref, those of add-ons too. */
    set: (name: string, value: DatarefValue) => run.world.set(name, value),
    /** Datarefs that this run does not have: before a flight is loaded, X-Plane has none. */
    hide: (isHidden: (name: string) => boolean) => run.world.hide(isHidden),
    setVersion(version: SimulatorVersion): void {
      run = { ...run, version };
    },

    /** Flies by a program of its own. */
    fly: (planned: PlannedFlight) => run.world.startFlight(planned),
    /** Time passes so many times faster, and is told of as often for each second of it. */
    setSpeed(times: number): void {
      speed = times;
      clearInterval(ticker);
      ticker = setInterval(tick, TICK_MS / times);
    },
    setPaused: (isPaused: boolean) => run.world.setPaused(isPaused),
    /** Connections stay open, but nothing comes any more. */
    setStalled(next: boolean): void {
      isStalled = next;
    },
    dropLink,
    quit,
    async restart(): Promise<void> {
      if (server.listening) await quit();
      run = createRun();
      isStalled = false;
      await listen(port);
    },
    /** Flights are answered with this, or start while the connection drops; null ends that. */
    answerFlights(next: ApiAnswer | 'drop' | null): void {
      flightAnswer = next;
    },

    async close(): Promise<void> {
      clearInterval(ticker);
      if (server.listening) await quit();
    },
  };
}
