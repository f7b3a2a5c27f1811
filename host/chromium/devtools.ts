import { EventEmitter } from 'node:events';
import type { Readable, Writable } from 'node:stream';
import type { CDPSession } from 'playwright-core';

/** Commands to one page of Chromium, or to Chromium itself, and the events that come back. */
export type DevtoolsSession = Pick<CDPSession, 'send' | 'on' | 'off'>;
type Send = CDPSession['send'];

declare const { on }: Pick<CDPSession, 'on'>;
type Payload<Listener extends (payload: never) => void> = Parameters<Listener>[0];
export type ConsoleCall = Payload<Parameters<typeof on<'Runtime.consoleAPICalled'>>[1]>;
export type PausedRequest = Payload<Parameters<typeof on<'Fetch.requestPaused'>>[1]>;
export type ThrownException = Payload<Parameters<typeof on<'Runtime.exceptionThrown'>>[1]>;

/** A page or Chromium itself has gone; whatever was asked of it has no answer any more. */
class GoneError extends Error {}

/** For commands that nobody waits for: what has gone needs them no more. */
export function ignoreGone(error: unknown): void {
  if (!(error instanceof GoneError)) console.error(error);
}

interface Message {
  id?: number;
  method?: string;
  params?: unknown;
  sessionId?: string;
  result?: unknown;
  error?: { message: string };
}

interface TargetEvent {
  targetId?: string;
  sessionId?: string;
}

interface Pending {
  method: string;
  sessionId: string | undefined;
  resolve(result: unknown): void;
  reject(error: Error): void;
}

/** Speaks the DevTools protocol over Chromium's debugging pipe: JSON texts that end with a zero. */
export function createDevtoolsConnection(input: Writable, output: Readable) {
  const pending = new Map<number, Pending>();
  const sessions = new Map<string | undefined, EventEmitter>();
  const pages = new Map<string | undefined, EventEmitter>();
  let lastId = 0;
  let isClosed = false;

  readMessages(output, receive);
  output.on('close', close);
  // Writing to a Chromium that has just ended fails; its end is dealt with on the reading side.
  input.on('error', close);

  function receive({ id, method, params, sessionId, result, error }: Message): void {
    if (method) {
      sessions.get(sessionId)?.emit(method, params);
      if (!sessionId) tellPage(method, params as TargetEvent);
      return;
    }
    const call = pending.get(id ?? 0);
    pending.delete(id ?? 0);
    if (error) call?.reject(toError(call.method, error.message));
    else call?.resolve(result);
  }

  /** What Chromium says about a page goes to the page's own session too. */
  function tellPage(method: string, event: TargetEvent): void {
    pages.get(event.targetId)?.emit(method, event);
    if (method !== 'Target.detachedFromTarget') return;
    sessions.delete(event.sessionId);
    rejectWhere((call) => call.sessionId === event.sessionId);
  }

  function close(): void {
    isClosed = true;
    rejectWhere(() => true);
  }

  function rejectWhere(isGone: (call: Pending) => boolean): void {
    for (const [id, call] of pending) {
      if (!isGone(call)) continue;
      pending.delete(id);
      call.reject(new GoneError(`${call.method}: the page is gone`));
    }
  }

  function openSession(sessionId?: string, targetId?: string): DevtoolsSession {
    const events = new EventEmitter();
    sessions.set(sessionId, events);
    if (targetId) pages.set(targetId, events);
    const send = (method: string, params: object = {}) =>
      new Promise<unknown>((resolve, reject) => {
        if (isClosed || !sessions.has(sessionId)) {
          reject(new GoneError(`${method}: the page is gone`));
          return;
        }
        const id = ++lastId;
        pending.set(id, { method, sessionId, resolve, reject });
        input.write(`${JSON.stringify({ id, method, params, sessionId })}\0`);
      });
    // The protocol's typings tell which answer and event belong to which name.
    return Object.assign(events, { send: send as Send }) as unknown as DevtoolsSession;
  }

  return { browser: openSession(), openSession };
}

/** What Chromium answers for a page that has closed, or whose process has ended. */
const GONE =
  /^Target crashed$|^Not attached to an active page$|^No target with given id|^Session with given id not found/;

function toError(method: string, text: string): Error {
  const message = `${method}: ${text}`;
  return GONE.test(text) ? new GoneError(message) : new Error(message);
}

function readMessages(output: Readable, receive: (message: Message) => void): void {
  let parts: Buffer[] = [];
  output.on('data', (chunk: Buffer) => {
    let start = 0;
    for (let end = chunk.indexOf(0); end >= 0; end = chunk.indexOf(0, start)) {
      parts.push(chunk.subarray(start, end));
      receive(JSON.parse(Buffer.concat(parts).toString()));
      parts = [];
      start = end + 1;
    }
    parts.push(chunk.subarray(start));
  });
}
