import type { DatarefValue } from '@common/sim/simActions';
import { z } from 'zod';

const updateMessage = z.object({
  type: z.literal('dataref_update_values'),
  data: z.record(z.string(), z.unknown()),
});

/** The new values in a message of the simulator by the datarefs' numbers; none in other messages. */
export function readUpdate(text: string): [id: number, value: DatarefValue][] {
  const { data } = updateMessage.safeParse(parseJson(text));
  return Object.entries(data?.data ?? {}).flatMap(([id, value]) =>
    isDatarefValue(value) ? [[Number(id), value]] : [],
  );
}

/** Lists are taken as they are: the simulator leaves gaps where it has no number. */
const isDatarefValue = (value: unknown): value is DatarefValue =>
  typeof value === 'number' || typeof value === 'string' || Array.isArray(value);

function parseJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}

export const subscription = {
  start: (ids: number[]) => subscriptionMessage(1, 'dataref_subscribe_values', ids),
  end: (ids: number[]) => subscriptionMessage(2, 'dataref_unsubscribe_values', ids),
};

const subscriptionMessage = (req_id: number, type: string, ids: number[]) => ({
  req_id,
  type,
  params: { datarefs: ids.map((id) => ({ id })) },
});
