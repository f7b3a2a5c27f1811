/*
 * Translates between the stream's JSON text and plain data: incoming text becomes pairs of number
 * and value, and lists of numbers become the messages that start or end a subscription. Datarefs
 * appear here by number alone, never by name.
 */
import type { DatarefValue } from '@common/sim/simActions';
import { parseJson } from '@common/text/parseJson';
import { z } from 'zod';
import { isDatarefValue } from '../webApi/datarefValue';

const updateMessage = z.object({
  type: z.literal('dataref_update_values'),
  data: z.record(z.string(), z.unknown()),
});

/** The new values in a message of the simulator by the datarefs' numbers; none in other messages. */
export function readUpdate(text: string): [id: number, value: DatarefValue][] {
  const { data } = updateMessage.safeParse(parseJson(text));
  // A value of another kind is dropped alone: {"12": 3.5, "13": null} gives [[12, 3.5]].
  return Object.entries(data?.data ?? {}).flatMap(([id, value]) =>
    isDatarefValue(value) ? [[Number(id), value]] : [],
  );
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
