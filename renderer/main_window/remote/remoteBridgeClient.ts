import type { RemoteConnection } from '@app/stores/remoteConnectionState';
import { createTimer, type Delay, delay as realDelay } from '@common/async/timer';
import type { BridgeApiTransport } from '@common/bridge/createBridgeApi';
import type { SentArguments } from '@common/bridge/table';
import type { SharedPlanSnapshot } from '@common/plan/sharedPlan';
import {
  PAIRING_RESET,
  PROGRAM_ENDED,
  type RemoteCallResult,
  type TabletFrame,
} from '@common/remote/tabletFrame';
import { createLongAnswers } from './longAnswers';

type Socket = Pick<WebSocket, 'readyState' | 'send' | 'close' | 'onopen' | 'onmessage' | 'onclose'>;
type Listener = (payload: unknown) => void;

interface PendingCall {
  name: string;
  resolve: (value: unknown) => void;
  reject: (error: RemoteCallError) => void;
}

interface UnconfirmedPlan {
  plan: SharedPlanSnapshot;
  madeAt: number;
}

interface RemoteBridgeClientDeps {
  url: string;
  onStateChange: (connection: RemoteConnection) => void;
  /** Whether the program runs, but no longer knows this browser. Asked when no connection opens. */
  isPairingLost: () => Promise<boolean>;
  createSocket?: (url: string) => Socket;
  reconnectDelayMs?: (failedAttempts: number) => number;
  delay?: Delay;
}

const OPEN = 1;
/** A browser can wait minutes for a computer that is not there. */
const OPENING_MS = 10_000;
/** After this time without a word from the program it is asked for one. */
const SILENCE_MS = 15_000;
/** A program that was asked for a word and sends none for so long is given up. */
const ANSWER_MS = 5_000;

/** Why a call failed: the program's reason, or `disconnected`. */
export class RemoteCallError extends Error {
  override readonly name = 'RemoteCallError';
  readonly code: string;

  constructor(code: string, message: string) {
    super(message);
    this.code = code;
  }
}

/** Others may have planned since: only its age counts. */
const asLate = ({ plan, madeAt }: UnconfirmedPlan): string =>
  JSON.stringify({
    t: 'send',
    ch: 'plan:set',
    args: [{ ...plan, revision: 0 }, Math.max(0, Date.now() - madeAt)],
  });

const createLossError = () => new RemoteCallError('disconnected', 'Connection to Corvane lost');

export function reconnectDelay(failedAttempts: number): number {
  return Math.min(10_000, 500 * 2 ** failedAttempts);
}

/**
 * Carries the bridge over one connection at a time, and makes another when that is lost. Calls that
 * come before it is open wait for it; with its end all that wait fail.
 */
export function createRemoteBridgeClient({
  url,
  onStateChange,
  isPairingLost,
  createSocket = (address) => new WebSocket(address),
  reconnectDelayMs = reconnectDelay,
  delay = realDelay,
}: RemoteBridgeClientDeps) {
  const pending = new Map<number, PendingCall>();
  const listeners = new Map<string, Set<Listener>>();
  const longAnswers = createLongAnswers();
  let socket: Socket | null = null;
  let queue: string[] = [];
  let lastId = 0;
  let failedAttempts = 0;
  let hasProgramEnded = false;
  let isStopped = false;
  /** The latest one of this page, until the program has told everybody of it or of a newer one. */
  let unconfirmedPlan: UnconfirmedPlan | null = null;
  const silence = createTimer(delay, askForAnswer);
  const patience = createTimer(delay, () => handleClose());

  function connect(): void {
    if (isStopped) return;
    onStateChange({ state: failedAttempts === 0 ? 'connecting' : 'reconnecting', hasProgramEnded });
    const next = createSocket(url);
    socket = next;
    patience.start(OPENING_MS);
    let hasOpened = false;
    next.onopen = () => {
      hasOpened = true;
      failedAttempts = 0;
      hasProgramEnded = false;
      for (const text of queue) next.send(text);
      if (unconfirmedPlan) next.send(asLate(unconfirmedPlan));
      queue = [];
      hear();
      onStateChange({ state: 'connected', hasProgramEnded });
    };
    next.onmessage = ({ data }) => {
      hear();
      handleFrame(JSON.parse(data));
    };
    next.onclose = ({ code }) => {
      handleClose(code);
      if (!hasOpened) void checkPairing();
    };
  }

  function hear(): void {
    patience.stop();
    silence.stop();
    silence.start(SILENCE_MS);
  }

  function askForAnswer(): void {
    patience.start(ANSWER_MS);
    invoke('app:getVersion').catch(() => undefined); // The connection's end tells of that.
  }

  /** Without a code when it is the page that gives the connection up. */
  function handleClose(code?: number): void {
    letGo();
    if (code === PAIRING_RESET.code) {
      stop();
      return;
    }
    hasProgramEnded ||= code === PROGRAM_ENDED.code;
    onStateChange({ state: 'reconnecting', hasProgramEnded });
    delay(connect, reconnectDelayMs(failedAttempts));
    failedAttempts++;
  }

  async function checkPairing(): Promise<void> {
    if (!isStopped && (await isPairingLost())) stop();
  }

  /** The browser can take long to notice that a connection is gone, so its own end is not waited for. */
  function letGo(): void {
    silence.stop();
    patience.stop();
    if (socket) {
      Object.assign(socket, { onopen: null, onmessage: null, onclose: null });
      socket.close();
    }
    socket = null;
    longAnswers.cancel();
    failPending();
  }

  function stop(): void {
    isStopped = true;
    letGo();
    onStateChange({ state: 'pairing-reset', hasProgramEnded: false });
  }

  function failPending(): void {
    const calls = [...pending.values()];
    pending.clear();
    queue = [];
    for (const { reject } of calls) reject(createLossError());
  }

  function write(frame: TabletFrame): void {
    const text = JSON.stringify(frame);
    const isPlan = frame.t === 'send' && frame.ch === 'plan:set';
    if (isPlan) {
      const [plan, ageMs = 0] = frame.args as SentArguments['plan:set'];
      unconfirmedPlan = { plan, madeAt: Date.now() - ageMs };
    }
    if (socket?.readyState === OPEN) socket.send(text);
    else if (!isPlan) queue.push(text);
  }

  function handleFrame(frame: TabletFrame): void {
    if (frame.t === 'ev') {
      if (frame.ch === 'plan:changed') unconfirmedPlan = null;
      for (const listener of listeners.get(frame.ch) ?? []) listener(frame.args[0]);
      return;
    }
    if (frame.t !== 'res') return;
    const call = pending.get(frame.id);
    if (!call) return;
    if ('address' in frame) void fetchResult(frame.id, call, frame.address);
    else settle(frame.id, call, frame);
  }

  async function fetchResult(id: number, call: PendingCall, address: string): Promise<void> {
    const asked = socket;
    try {
      settle(id, call, await longAnswers.fetch(call.name, address));
    } catch {
      // A download can notice first that the network is gone.
      if (socket === asked) handleClose();
    }
  }

  function settle(id: number, { resolve, reject }: PendingCall, result: RemoteCallResult): void {
    pending.delete(id);
    if (result.ok) resolve(result.value);
    else reject(new RemoteCallError(result.error.code, result.error.message));
  }

  function invoke(name: string, ...args: unknown[]): Promise<unknown> {
    if (isStopped) return Promise.reject(createLossError());
    const id = ++lastId;
    return new Promise((resolve, reject) => {
      pending.set(id, { name, resolve, reject });
      write({ t: 'req', id, ch: name, args });
    });
  }

  const transport: BridgeApiTransport = {
    invoke,
    send: (name, ...args) => write({ t: 'send', ch: name, args }),
    on(name, listener) {
      const own = listeners.get(name) ?? new Set();
      listeners.set(name, own.add(listener));
      return () => void own.delete(listener);
    },
  };
  return { ...transport, connect };
}
