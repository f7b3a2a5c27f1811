import { type NatTrack, type NatTrackMessage, trackTimeMs } from '@common/plan/natTracks';

const DIRECTIONS = [{ eastbound: true }, { eastbound: false }];
const RETENTION_MS = 48 * 60 * 60 * 1000;

type Validity = Pick<NatTrackMessage, 'validFrom' | 'validTo'>;

export function statusAt({ validFrom, validTo }: Validity, now: number): NatTrackMessage['status'] {
  if (trackTimeMs(validTo) <= now) return 'expired';
  return trackTimeMs(validFrom) > now ? 'upcoming' : 'current';
}

/** In the simulator, tracks that have ended can still be flown until the next ones are published. */
export const isRecentlyExpired = (message: Validity, now: number): boolean =>
  statusAt(message, now) === 'expired' && now - trackTimeMs(message.validTo) < RETENTION_MS;

export const inOrderOfTime = <Message extends Validity>(messages: Message[]): Message[] =>
  messages.toSorted((a, b) => trackTimeMs(a.validFrom) - trackTimeMs(b.validFrom));

/** All messages that still hold; for a direction without any, the last one that held. */
export function usableMessages(messages: NatTrackMessage[], now: number): NatTrackMessage[] {
  const unexpired = messages.filter((message) => statusAt(message, now) !== 'expired');
  const lastOnes = DIRECTIONS.flatMap(({ eastbound }) => {
    if (unexpired.some((message) => message.eastbound === eastbound)) return [];
    const ended = messages.filter(
      (message) => message.eastbound === eastbound && isRecentlyExpired(message, now),
    );
    return ended.toSorted((a, b) => trackTimeMs(b.validTo) - trackTimeMs(a.validTo)).slice(0, 1);
  });
  return inOrderOfTime([...unexpired, ...lastOnes]);
}

/** The tracks to choose from now: upcoming ones only where a direction has no others. */
export function tracksInForce(messages: NatTrackMessage[], now: number): NatTrack[] {
  const usable = usableMessages(messages, now);
  return DIRECTIONS.flatMap(({ eastbound }) => {
    const ofDirection = usable.filter((message) => message.eastbound === eastbound);
    const current = ofDirection.filter((message) => statusAt(message, now) === 'current');
    return (current.length > 0 ? current : ofDirection).flatMap(({ tracks }) => tracks);
  });
}
