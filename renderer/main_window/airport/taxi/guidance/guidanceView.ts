import type { GuidanceEvent } from './guidanceEvents';
import { AT_END_M, END_REACH_M, type GuidanceProgress, ON_ROUTE_M } from './trackRouteProgress';

export interface NextInstruction {
  event: GuidanceEvent;
  /** Metres. */
  distance: number;
  /** It applies at this moment. */
  now: boolean;
}

/** What the pilot is told. */
export interface GuidanceView {
  offRoute: boolean;
  arrived: boolean;
  /** The aircraft is past the end of a departure, which is at a runway. */
  departed: boolean;
  next: NextInstruction | null;
  /** What follows soon after. */
  following: GuidanceEvent | null;
}

/** From the side, an aircraft that was not on the route yet is still on its way to it. */
export const APPROACH_M = 300;
const THEN_M = 300;
/** An aircraft whose nose is at the line is itself still before it, and one over it has room behind. */
const PASSED_M = { holdShort: 30, other: 10 };
const NOW_M = { holdShort: 6, other: 16 };

const limitFor = (limits: { holdShort: number; other: number }, { kind }: GuidanceEvent) =>
  kind === 'holdShort' ? limits.holdShort : limits.other;

export function guidanceView(
  events: readonly GuidanceEvent[],
  { along, lateral, joined, passedEnd, reachedEnd }: GuidanceProgress,
  total: number,
): GuidanceView {
  const hasArrival = events.some(({ kind }) => kind === 'arrive');
  // On the last metres into the stand, an earlier part of the route may be nearer than its end.
  const isAtStand = hasArrival && reachedEnd;
  const isAtEnd = isAtStand || along >= total - 0.5;
  const isApproaching = !joined && lateral <= APPROACH_M;
  const departed = passedEnd && !hasArrival;
  const offRoute =
    lateral > ON_ROUTE_M && !isApproaching && !departed && !(isAtEnd && lateral <= END_REACH_M);
  const arrived = hasArrival && !offRoute && (isAtStand || along >= total - AT_END_M);

  const index = events.findIndex(
    (event) => event.kind === 'arrive' || event.at + limitFor(PASSED_M, event) > along,
  );
  const event = events[index];
  const place = { offRoute, arrived, departed };
  if (!event || arrived || departed) return { ...place, next: null, following: null };

  const distance = Math.max(0, event.at - along) + (isApproaching ? lateral : 0);
  const following = events[index + 1];
  const isSoon =
    event.kind !== 'holdShort' && following !== undefined && following.at - event.at <= THEN_M;
  return {
    ...place,
    next: { event, distance, now: distance < limitFor(NOW_M, event) },
    following: isSoon ? following : null,
  };
}
