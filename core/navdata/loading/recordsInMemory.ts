import type { RunLoadingJob } from './loadingThreads';
import { type PackedRecords, unpackRecords } from './packedRecords';

export type RecordsInMemory = ReturnType<typeof createRecordsInMemory>;

/**
 * The records of a folder that are kept in memory alone: each kind is read when it is first asked for,
 * and is null without a readable file.
 */
export function createRecordsInMemory(folder: string, signal: AbortSignal, runJob: RunLoadingJob) {
  async function unpack<Row>(packed: Promise<PackedRecords<Row> | null>): Promise<Row[] | null> {
    const answer = await packed;
    const rows = answer && (await unpackRecords(answer));
    signal.throwIfAborted();
    return rows;
  }
  return {
    atc: readOnce(() => unpack(runJob('readAtcControllers', folder, { signal }))),
    holds: readOnce(() => unpack(runJob('readHoldingPatterns', folder, { signal }))),
    aptMeta: readOnce(async () => {
      const records = await unpack(runJob('readAptMetaRecords', folder, { signal }));
      return records && new Map(records.map((record) => [record.icao, record]));
    }),
  };
}

function readOnce<Data>(read: () => Promise<Data | null>) {
  let reading: Promise<Data | null> | null = null;
  let data: Data | null = null;

  async function readNow(): Promise<Data | null> {
    try {
      data = await read();
      return data;
    } catch (error) {
      reading = null; // The next one who asks tries again.
      throw error;
    }
  }

  return {
    get(): Promise<Data | null> {
      reading ??= readNow();
      return reading;
    },
    /** What has been read so far. */
    current: () => data,
  };
}
