import {
  bridgeRows,
  type EventName,
  type Events,
  type NoticeName,
  type RequestName,
  type Requests,
  type SentArguments,
} from '@common/bridge/table';
import type { RemoteCallResult, RemoteErrorCode } from '@common/remote/tabletFrame';
import { toError } from '@common/text/errors';
import type { Logger } from '@core/logging/logger';
import type { ZodType } from 'zod';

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

/** What the arguments of an operation must fit: all of them, as its row in the table names them. */
export type ArgumentsSchema<Name extends keyof SentArguments> = ZodType<SentArguments[Name]>;
export type AnswerOf<Name extends RequestName> = Requests[Name] extends (
  ...args: never[]
) => infer Answer
  ? Awaited<Answer>
  : never;
export type Handler<Name extends RequestName> = (
  args: SentArguments[Name],
  context: CallContext,
) => AnswerOf<Name> | Promise<AnswerOf<Name>>;
type Listener<Name extends NoticeName> = (args: SentArguments[Name], context: CallContext) => void;
/** What is answered to arguments that don't fit: always the same, or by what they were. */
type Refusal<Name extends RequestName> =
  { answer: AnswerOf<Name> } | { answerTo: (args: unknown[]) => AnswerOf<Name> };
/** The names of operations that are called without arguments. */
type Plain<Name extends keyof SentArguments> = SentArguments[Name] extends [] ? Name : never;

/** An event without a payload is sent by its name alone. */
export type PayloadOf<Name extends EventName> = Events[Name] extends undefined
  ? []
  : [payload: Events[Name]];

type RemoteBroadcaster = (event: string, args: unknown[]) => void;
type Call = (context: CallContext, ...args: unknown[]) => unknown;

/** The part of the application shell that carries the calls of windows. */
export interface DesktopBridge {
  handle(name: string, handler: Call): void;
  on(name: string, listener: Call): void;
  /** The pages of all windows that exist. */
  pages(): CallSender[];
}

/** What a module needs that registers its own operations. */
export type Registrar = Pick<OperationRegistry, 'handle' | 'on' | 'broadcast'>;
export type OperationRegistry = ReturnType<typeof createOperationRegistry>;

const remoteRows = new Set(bridgeRows.filter(({ remote }) => remote).map(({ name }) => name));

/** The back end's end of the bridge: who answers which operation, for windows and remote clients. */
export function createOperationRegistry(
  desktop: DesktopBridge,
  logger: Pick<Logger, 'ipc' | 'security'>,
) {
  const handlers = new Map<string, Call>();
  const listeners = new Map<string, Call>();
  let remoteBroadcaster: RemoteBroadcaster | null = null;

  function refuse(name: string, problem: string): void {
    logger.security.warn(`Refused ${name}: ${problem}`);
  }

  /**
   * Answers an operation. Whoever asks with arguments that don't fit is refused: with an error, or
   * with the answer that the operation has for it.
   */
  function handle<Name extends RequestName>(name: Plain<Name>, handler: Handler<Name>): void;
  function handle<Name extends RequestName>(
    name: Name,
    schema: ArgumentsSchema<Name>,
    handler: Handler<Name>,
    refusal?: Refusal<Name>,
  ): void;
  function handle<Name extends RequestName>(
    name: Name,
    ...[first, second, refusal]:
      | [Handler<Name>]
      | [ArgumentsSchema<Name>, Handler<Name>, Refusal<Name>?]
  ): void {
    if (handlers.has(name)) throw new Error(`Operation registered twice: ${name}`);
    const answer: Call = !second
      ? // Nothing is asked for, so nothing that comes along is looked at.
        (context) => (first as Handler<Name>)([] as unknown as SentArguments[Name], context)
      : (context, ...args) => {
          const { data, error } = (first as ArgumentsSchema<Name>).safeParse(args);
          if (data !== undefined) return second(data, context);
          const problem = describeProblem(error);
          refuse(name, problem);
          if (refusal) return 'answer' in refusal ? refusal.answer : refusal.answerTo(args);
          throw new Error(`INVALID_INPUT: ${name}: ${problem}`);
        };
    handlers.set(name, answer);
    desktop.handle(name, answer);
  }

  /** Hears a notice. One whose arguments don't fit is logged and dropped. */
  function on<Name extends NoticeName>(name: Plain<Name>, listener: Listener<Name>): void;
  function on<Name extends NoticeName>(
    name: Name,
    schema: ArgumentsSchema<Name>,
    listener: Listener<Name>,
  ): void;
  function on<Name extends NoticeName>(
    name: Name,
    ...[first, second]: [Listener<Name>] | [ArgumentsSchema<Name>, Listener<Name>]
  ): void {
    if (listeners.has(name)) throw new Error(`Notice registered twice: ${name}`);
    const pass: Call = !second
      ? (context) => (first as Listener<Name>)([] as unknown as SentArguments[Name], context)
      : (context, ...args) => {
          const { data, error } = (first as ArgumentsSchema<Name>).safeParse(args);
          if (data !== undefined) second(data, context);
          else refuse(name, describeProblem(error));
        };
    /** Nobody waits for an answer, and no notice may end the program. */
    const hear: Call = (context, ...args) => {
      try {
        pass(context, ...args);
      } catch (error) {
        logger.ipc.error(`The notice ${name} failed`, toError(error));
      }
    };
    listeners.set(name, hear);
    desktop.on(name, hear);
  }

  return {
    handle,
    on,

    /** Sends an event to every window, and to every remote client that may see it. */
    broadcast<Name extends EventName>(name: Name, ...args: PayloadOf<Name>): void {
      for (const page of desktop.pages()) page.send(name, ...args);
      if (remoteRows.has(name)) remoteBroadcaster?.(name, args);
    },

    setRemoteBroadcaster(broadcaster: RemoteBroadcaster | null): void {
      remoteBroadcaster = broadcaster;
    },

    async serveRemoteInvoke(
      sender: CallSender,
      name: string,
      args: unknown[],
    ): Promise<RemoteCallResult> {
      if (!remoteRows.has(name)) {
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
      if (remoteRows.has(name)) listeners.get(name)?.({ sender, remote: true }, ...args);
    },
  };
}

/** Where the arguments don't fit and why, without their values, which can be secret. */
function describeProblem(
  error: { issues: { path: PropertyKey[]; message: string }[] } | undefined,
) {
  const [issue] = error?.issues ?? [];
  return issue ? `${issue.path.join('.')}: ${issue.message}` : 'arguments do not fit';
}

function refusal(code: RemoteErrorCode, message: string): RemoteCallResult {
  return { ok: false, error: { code, message } };
}
