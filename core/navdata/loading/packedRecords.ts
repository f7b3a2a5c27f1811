import { setImmediate as nextTurn } from 'node:timers/promises';
import { deserialize, serialize } from 'node:v8';

const RECORDS_PER_SLICE = 1000;

/**
 * Records on their way from a thread. Received as they are, thousands would hold the receiver up.
 */
export interface PackedRecords<Row> {
  slices: Uint8Array[];
  /** Carries the type alone. */
  row?: Row;
}

export function packRecords<Row>(records: Row[]): PackedRecords<Row> {
  const slices: Uint8Array[] = [];
  for (let start = 0; start < records.length; start += RECORDS_PER_SLICE) {
    slices.push(serialize(records.slice(start, start + RECORDS_PER_SLICE)));
  }
  return { slices };
}

/** Unpacks slice by slice and lets others have their turn in between. */
export async function unpackRecords<Row>({ slices }: PackedRecords<Row>): Promise<Row[]> {
  const records: Row[] = [];
  for (const slice of slices) {
    records.push(...(deserialize(slice) as Row[]));
    await nextTurn();
  }
  return records;
}
