/**
 * The kinds of row that the bridge table is made of. A row says all that there is to say about one
 * operation or event: its name, its types, and whether remote clients take part in it.
 */

/** Carries a type in a row, as in `request('app:getVersion', type<() => string>)`. Never called. */
export function type<T>(): T {
  throw new Error('a type carrier is never called');
}

type AnyCall = (...args: never[]) => unknown;

interface CallOptions<Call extends AnyCall, Sent extends unknown[]> {
  /** Remote clients may call it. Off until somebody decides otherwise. */
  remote?: boolean;
  /** Turns the arguments of the page's call into those that travel, where the two differ. */
  pack?: (args: Parameters<Call>) => Sent;
}

interface CallRow<Kind extends string, Name extends string, Call, Sent> {
  kind: Kind;
  name: Name;
  remote: boolean;
  pack?: (args: never) => unknown[];
  call?: Call;
  sent?: Sent;
}

export type RequestRow<Name extends string = string, Call = AnyCall, Sent = unknown[]> = CallRow<
  'request',
  Name,
  Call,
  Sent
>;
export type NoticeRow<Name extends string = string, Call = AnyCall, Sent = unknown[]> = CallRow<
  'notice',
  Name,
  Call,
  Sent
>;

export interface EventRow<Name extends string = string, Payload = unknown> {
  kind: 'event';
  name: Name;
  remote: boolean;
  payload?: Payload;
}

export type BridgeRow = RequestRow | NoticeRow | EventRow;

const callRow =
  <Kind extends 'request' | 'notice'>(kind: Kind) =>
  <const Name extends string, Call extends AnyCall, Sent extends unknown[] = Parameters<Call>>(
    name: Name,
    _call: () => Call,
    { remote = false, pack }: CallOptions<Call, Sent> = {},
  ): CallRow<Kind, Name, Call, Sent> => ({ kind, name, remote, ...(pack && { pack }) });

/** A call that is answered. */
export const request = callRow('request');
/** A call without an answer. */
export const notice = callRow('notice');

/** A message from the back end to the page. Remote clients get it too, unless it holds a secret. */
export function event<const Name extends string, Payload>(
  name: Name,
  _payload: () => Payload,
  { remote = true }: { remote?: boolean } = {},
): EventRow<Name, Payload> {
  return { kind: 'event', name, remote };
}
