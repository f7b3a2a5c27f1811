/**
 * The kinds of row that the bridge table is made of. A row names an operation or event once and
 * carries its types; everything else about the bridge follows from it.
 */

/** Carries a type in a row, as in `request('app:getVersion', type<() => string>)`. Never called. */
export function type<T>(): T {
  throw new Error('a type carrier is never called');
}

type AnyCall = (...args: never[]) => unknown;

export interface RequestRow<Name extends string = string, Call = AnyCall> {
  kind: 'request';
  name: Name;
  /** Turns the arguments of the page's call into those that travel, where the two differ. */
  pack?: (args: unknown[]) => unknown[];
  call?: Call;
}

export interface NoticeRow<Name extends string = string, Call = AnyCall> {
  kind: 'notice';
  name: Name;
  pack?: (args: unknown[]) => unknown[];
  call?: Call;
}

export interface EventRow<Name extends string = string, Payload = unknown> {
  kind: 'event';
  name: Name;
  payload?: Payload;
}

export type BridgeRow = RequestRow | NoticeRow | EventRow;

/** A call that is answered. */
export function request<const Name extends string, Call extends AnyCall>(
  name: Name,
  _call: () => Call,
  pack?: (args: unknown[]) => unknown[],
): RequestRow<Name, Call> {
  return pack ? { kind: 'request', name, pack } : { kind: 'request', name };
}

/** A call without an answer. */
export function notice<const Name extends string, Call extends AnyCall>(
  name: Name,
  _call: () => Call,
  pack?: (args: unknown[]) => unknown[],
): NoticeRow<Name, Call> {
  return pack ? { kind: 'notice', name, pack } : { kind: 'notice', name };
}

/** A message from the back end to the page. */
export function event<const Name extends string, Payload>(
  name: Name,
  _payload: () => Payload,
): EventRow<Name, Payload> {
  return { kind: 'event', name };
}
