import { type NatTrackMessage, trackTimeMs } from '@common/plan/natTracks';
import type { RecordList } from '@core/http/recordLists';
import { z } from 'zod';
import { parseTrackMessage } from './parseTrackMessage';
import { inOrderOfTime, statusAt } from './trackValidity';

/** A message is published in parts, each with the times of the whole. */
const messagePart = z.object({
  origin_id: z.string().catch(''),
  start_datetime: z.string().catch(''),
  end_datetime: z.string().refine((time) => !Number.isNaN(trackTimeMs(time))),
  part_no: z.number().catch(0),
  condition_message: z.string(),
});
type MessagePart = z.infer<typeof messagePart>;

export const trackFeedSchema = (listOf: RecordList) => listOf('Parts of NAT messages', messagePart);

/** The bulletin's kind, which the feed appends to the issuing office. */
const BULLETIN = /Z[OQ]ZX$/;

/** The messages of the feed that name any track, in the order in which they come into force. */
export function readTrackMessages(parts: MessagePart[], now: number): NatTrackMessage[] {
  const messages = Map.groupBy(parts, (part) => `${part.origin_id} ${part.start_datetime}`);
  return inOrderOfTime([...messages.values()].flatMap((parts) => joinParts(parts, now) ?? []));
}

function joinParts(parts: MessagePart[], now: number): NatTrackMessage | null {
  const inOrder = parts.toSorted((a, b) => a.part_no - b.part_no);
  const [first] = inOrder;
  const text = inOrder.map((part) => part.condition_message).join('\n');
  const { tmi, remarks, tracks } = parseTrackMessage(text);
  if (!first || !tracks[0]) return null;
  const validity = { validFrom: first.start_datetime, validTo: first.end_datetime };
  return {
    origin: first.origin_id.replace(BULLETIN, ''),
    eastbound: tracks[0].eastbound,
    tmi,
    ...validity,
    status: statusAt(validity, now),
    remarks,
    tracks: tracks.map((track) => ({ ...track, ...validity })),
  };
}
