import type { EventName, Events, NoticeName, RequestName, Requests } from '@common/bridge/table';
import { isRemoteAllowed, isSecretEvent } from './remoteAllowed';

/** The page, or remote client, that called; events can be sent to it alone. */
export interface CallSender {
  /** A window's page has a number, a remote client a text "remote:" with a random id. */
  readonly id: number | string;
  send(event: string, ...args: unknown[]): void;
  isDestroyed(): boolean;
}

export interface CallContext {
  sender: CallSender;
  remote?: true;
}

/** Arguments come from outside, so each handler checks them before use. */
type Handler<Name extends RequestName> = (
  context: CallContext,
  ...args: unknown[]
) => AnswerOf<Name> | Promise<AnswerOf<Name>>;
type AnswerOf<Name extends RequestName> = Requests[Name] extends (...args: never[]) => infer Answer
  ? Awaited<Answer>
  : never;
type Listener = (context: CallContext, ...args: unknown[]) => void;

/** An event without a payload is sent by its name alone. */
export type PayloadOf<Name extends EventName> = Events[Name] extends undefined
  ? []
  : [payload: Events[Name]];

export type RemoteCallResult =
  { ok: true; value: unknown } | { ok: false; error: { code: RemoteErrorCode; message: string } };
export type RemoteErrorCode = 'desktop-only' | 'unknown-channel' | 'handler-error';

type RemoteBroadcaster = (event: string, args: unknown[]) => void;

/** The part of the application shell that carries the calls of windows. */
export interface DesktopBridge {
  handle(name: string, handler: (context: CallContext, ...args: unknown[]) => unknown): void;
  on(name: string, listener: Listener): void;
  /** The pages of all windows that exist. */
  pages(): CallSender[];
}

/** What a module needs that registers its own operations. */
export type Registrar = Pick<OperationRegistry, 'handle' | 'on' | 'broadcast'>;
export type OperationRegistry = ReturnType<typeof createOperationRegistry>;

/** The back end's end of the bridge: who answers which operation, for windows and remote clients. */
export function createOperationRegistry(desktop: DesktopBridge) {
  const handlers = new Map<string, (context: CallContext, ...args: unknown[]) => unknown>();
  const listeners = new Map<string, Listener>();
  let remoteBroadcaster: RemoteBroadcaster | null = null;

  return {
    handle<Name extends RequestName>(name: Name, handler: Handler<Name>): void {
      if (handlers.has(name)) throw new Error(`Operation registered twice: ${name}`);
      handlers.set(name, handler);
      desktop.handle(name, handler);
    },

    on(name: NoticeName, listener: Listener): void {
      if (listeners.has(name)) throw new Error(`Notice registered twice: ${name}`);
      listeners.set(name, listener);
      desktop.on(name, listener);
    },

    /** Sends an event to every window, and to every remote client that may see it. */
    broadcast<Name extends EventName>(name: Name, ...args: PayloadOf<Name>): void {
      for (const page of desktop.pages()) page.send(name, ...args);
      if (!isSecretEvent(name)) remoteBroadcaster?.(name, args);
    },

    setRemoteBroadcaster(broadcaster: RemoteBroadcaster | null): void {
      remoteBroadcaster = broadcaster;
    },

    async serveRemoteInvoke(
      sender: CallSender,
      name: string,
      args: unknown[],
    ): Promise<RemoteCallResult> {
      if (!isRemoteAllowed(name)) {
        return refusal('desktop-only', `${name} is only available on the desktop`);
      }
      const handler = handlers.get(name);
      if (!handler) return refusal('unknown-channel', `No handler for ${name}`);
      try {
        return { ok: true, value: await handler({ sender, remote: true }, ...args) };
      } catch (error) {
        return refusal('handler-error', error instanceof Error ? error.message : String(error));
      }
    },

    serveRemoteSend(sender: CallSender, name: string, args: unknown[]): void {
      if (!isRemoteAllowed(name)) return;
      try {
        listeners.get(name)?.({ sender, remote: true }, ...args);
      } catch {
        // Nobody waits for an answer, and nothing that a tablet sends may end the program.
      }
    },

    /** The names that have a handler or listener, for the check against the table. */
    registeredNames: () => [...handlers.keys(), ...listeners.keys()],
  };
}

function refusal(code: RemoteErrorCode, message: string): RemoteCallResult {
  return { ok: false, error: { code, message } };
}
