/**
 * How long ago something happened. The computer's clock can be set back: what is still to come by it
 * happened longer ago than anybody waits.
 */
export const msSince = (happenedAt: number, now: number): number =>
  now < happenedAt ? Number.POSITIVE_INFINITY : now - happenedAt;
