/*
 * Drives the tablet's bridge client through whole connections without a network or real waiting.
 * The client gets sockets from a fake factory and its waits from a test delay, so a test opens,
 * feeds and ends the latest socket by hand and moves time with time.pass. Every socket and every
 * reported state is recorded in arrays that are renewed before each test. Since a lost connection
 * brings a new socket, tests go through latest() instead of holding on to one.
 */
import { createTestDelay } from '@common/async/testDelay';
import { PAIRING_RESET, PROGRAM_ENDED, type TabletFrame } from '@common/remote/tabletFrame';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createRemoteBridgeClient } from './remoteBridgeClient';

/** The browser's end of a connection, as the program and the network treat it. */
class TestSocket {
  /**
   * As in WebSocket: 0 is connecting, 1 open, 3 closed. The client writes directly only at 1.
   */
  readyState = 0;
  sent: TabletFrame[] = [];
  onopen: (() => void) | null = null;
  onmessage: ((event: { data: string }) => void) | null = null;
  onclose: ((event: { code: number }) => void) | null = null;
  stateAtSending = '';
  send = (text: string) => {
    this.sent.push(JSON.parse(text));
    // The last state reported before this frame left, which shows whether it went out ahead of
    // 'connected'.
    this.stateAtSending = states.at(-1) ?? '';
  };
  close = () => {
    // Doesn't call onclose: the client takes its handlers off before it closes a socket.
    this.readyState = 3;
  };
  open() {
    this.readyState = 1;
    this.onopen?.();
  }
  tell = (frame: TabletFrame) => this.onmessage?.({ data: JSON.stringify(frame) });
  end(code: number) {
    this.readyState = 3;
    this.onclose?.({ code });
  }
}

let sockets: TestSocket[];
let time: ReturnType<typeof createTestDelay>;
let states: string[];
let isPairingLost: ReturnType<typeof vi.fn<() => Promise<boolean>>>;
let client: ReturnType<typeof createRemoteBridgeClient>;

const latest = () => {
  const socket = sockets.at(-1);
  if (!socket) throw new Error('Not connected yet');
  return socket;
};
const sentNames = () => latest().sent.map((frame) => ('ch' in frame ? frame.ch : frame.t));

beforeEach(() => {
  sockets = [];
  states = [];
  time = createTestDelay();
  isPairingLost = vi.fn(async () => false);
  client = createRemoteBridgeClient({
    url: 'ws://corvane/ws',
    onStateChange: ({ state, hasProgramEnded }) =>
      states.push(hasProgramEnded ? `${state}, program ended` : state),
    isPairingLost,
    createSocket: () => {
      const socket = new TestSocket();
      sockets.push(socket);
      return socket as unknown as WebSocket;
    },
    delay: time.delay,
  });
  // Creates the first socket at once, so latest() works from the start of each test.
  client.connect();
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('calls wait for the connection, and get their own answers', async () => {
  const version = client.invoke('app:getVersion');
  client.send('log:info', 'hello', []);
  const path = client.invoke('app:getLogPath');
  expect(latest().sent).toEqual([]);
  latest().open();
  // Frames that waited go out in the order they were made. Only requests take an id, so the log
  // line between them leaves no gap.
  expect(latest().sent).toEqual([
    { t: 'req', id: 1, ch: 'app:getVersion', args: [] },
    { t: 'send', ch: 'log:info', args: ['hello', []] },
    { t: 'req', id: 2, ch: 'app:getLogPath', args: [] },
  ]);
  const error = { code: 'desktop-only', message: 'not here' } as const;
  // The second call is answered first, so answers must be matched by id, not by order.
  latest().tell({ t: 'res', id: 2, ok: false, error });
  latest().tell({ t: 'res', id: 1, ok: true, value: '1.2.3' });
  expect(await version).toBe('1.2.3');
  await expect(path).rejects.toMatchObject({ name: 'RemoteCallError', code: 'desktop-only' });
});

test('a long answer is fetched, again only once it is another, and with it a dead network shows', async () => {
  const download = vi.fn(async (address: string) => {
    if (address === '/lost') throw new TypeError('Failed to fetch');
    return Response.json({ ok: true, value: [address] });
  });
  vi.stubGlobal('fetch', download);
  latest().open();
  const ask = (address: string) => {
    const answer = client.invoke('get-airports');
    // The socket is open, so the request just made is the last frame sent. Ids count on over
    // connections and have to be read from it.
    const { id } = latest().sent.at(-1) as { id: number };
    latest().tell({ t: 'res', id, address });
    return answer;
  };
  const list = await ask('/one');
  expect(list).toEqual(['/one']);
  latest().end(1006);
  time.pass(500);
  latest().open();
  // The same address gives the very same object, even over a new connection, without a download.
  expect(await ask('/one')).toBe(list);
  expect(await ask('/two')).toEqual(['/two']);
  expect(download).toHaveBeenCalledTimes(2);

  // The socket has told of no end here. The failed download alone makes the client give up the
  // connection, which rejects the call.
  await expect(ask('/lost')).rejects.toMatchObject({ code: 'disconnected' });
  expect(states.at(-1)).toBe('reconnecting');
});

test('events reach their listeners, also over the next connection', () => {
  const heard = vi.fn();
  const stop = client.on('flights:event', heard);
  latest().open();
  // A listener gets the first argument only, so 'stray' must not turn up.
  latest().tell({ t: 'ev', ch: 'flights:event', args: ['one', 'stray'] });
  latest().end(1006);
  time.pass(500);
  latest().open();
  latest().tell({ t: 'ev', ch: 'flights:event', args: ['two'] });
  stop();
  latest().tell({ t: 'ev', ch: 'flights:event', args: ['three'] });
  expect(heard.mock.calls).toEqual([['one'], ['two']]);
});

test('a lost connection fails its calls, and is sought ever more slowly until it is back', async () => {
  latest().open();
  const call = client.invoke('get-airports');
  latest().end(1006);
  await expect(call).rejects.toMatchObject({ code: 'disconnected' });
  // The wait is 500 ms doubled per failed attempt, at most 10,000: the sixth would be 500 * 32 =
  // 16,000 and is cut. Each step checks that no socket comes 1 ms too early.
  for (const [attempt, waitMs] of [500, 1000, 2000, 4000, 8000, 10_000, 10_000].entries()) {
    time.pass(waitMs - 1);
    expect(sockets).toHaveLength(attempt + 1);
    time.pass(1);
    expect(sockets).toHaveLength(attempt + 2);
    latest().end(1006);
  }
  time.pass(10_000);
  latest().open();
  latest().end(PROGRAM_ENDED.code);
  // Opening has set the count of failures back, so the wait is 500 ms again.
  time.pass(500);
  latest().open();
  // Repeats are dropped because 'reconnecting' is reported both when a connection ends and when
  // the next attempt starts.
  expect(states.filter((state, index) => state !== states[index - 1])).toEqual([
    'connecting',
    'connected',
    'reconnecting',
    'connected',
    'reconnecting, program ended',
    'connected',
  ]);
});

test('the latest plan survives until the program has told of it', () => {
  latest().open();
  client.send('plan:set', { origin: 'sent into a dead connection', revision: 7 }, 0);
  latest().end(1006);
  client.send('log:info', 'typed meanwhile');
  client.send('plan:set', { origin: 'worked out for it', revision: 7 }, 60_000);
  // Moves the clock that the plan's age is taken from; time.pass serves only the client's waits.
  vi.setSystemTime(Date.now() + 30_000);
  time.pass(500);
  // This connection ends before it opens, which empties the queue: the log line is lost, while the
  // plan is kept apart from it.
  latest().end(1006);
  time.pass(1000);
  latest().open();
  // The age is 60,000 ms at sending plus 30,000 of waiting, give or take 500. Revision 7 becomes
  // 0, so that only the age counts.
  const args = [{ origin: 'worked out for it', revision: 0 }, expect.closeTo(90_000, -3)];
  expect(latest().sent).toEqual([{ t: 'send', ch: 'plan:set', args }]);
  // Whoever then asks for the plan gets this one.
  expect(latest().stateAtSending).toBe('reconnecting');

  latest().tell({ t: 'ev', ch: 'plan:changed', args: [{}] });
  latest().end(1006);
  time.pass(500);
  latest().open();
  // The program's 'plan:changed' confirmed the plan, so the next connection doesn't send it again.
  expect(latest().sent).toEqual([]);
});

test('a reset pairing ends the attempts', async () => {
  latest().open();
  latest().end(PAIRING_RESET.code);
  time.pass(60_000);
  expect([sockets.length, states.at(-1)]).toEqual([1, 'pairing-reset']);
  await expect(client.invoke('get-airports')).rejects.toMatchObject({ code: 'disconnected' });
});

test('a page that is refused learns whether its pairing is lost', async () => {
  latest().end(1006);
  // Lets the first question be answered with false before the answer changes.
  await isPairingLost.mock.results[0]?.value;
  isPairingLost.mockResolvedValue(true);
  time.pass(500);
  latest().end(1006);
  await vi.waitFor(() => expect(states.at(-1)).toBe('pairing-reset'));
  // The next attempt was already scheduled when the pairing proved lost, and must not make a third
  // socket.
  time.pass(60_000);
  expect(sockets).toHaveLength(2);
});

test('a silent program is asked for a word, and left if none comes', () => {
  latest().open();
  time.pass(14_999);
  // Any frame starts the 15,000 ms of silence anew, here 1 ms before they are over.
  latest().tell({ t: 'ev', ch: 'flights:event', args: [] });
  time.pass(14_999);
  expect(sentNames()).toEqual([]);
  time.pass(1);
  expect(sentNames()).toEqual(['app:getVersion']);
  latest().tell({ t: 'res', id: 1, ok: true, value: '1.2.3' });
  // 15,000 ms of silence until the question, then 5,000 without an answer.
  time.pass(20_000);
  expect(states.at(-1)).toBe('reconnecting');
  time.pass(500);
  expect(sockets).toHaveLength(2);
  // The next one doesn't even open.
  time.pass(10_000 + 1000);
  // Given up after 10,000 ms of opening, then a wait of 1000, as this is the second failure in a
  // row.
  expect(sockets).toHaveLength(3);
});
