import { keepValid } from '@common/feeds/keepValid';
import type { Logger } from '@core/logging/logger';
import type { ZodType } from 'zod';

/** The schema of a feed's list, such as "VATSIM pilots", without the records that are damaged. */
export type RecordList = <Item>(name: string, record: ZodType<Item>) => ZodType<Item[]>;

/** Feeds are asked for every few seconds: the log hears once what a list lacks. */
export function createRecordLists(logger: Pick<Logger, 'main'>): RecordList {
  const told = new Set<string>();
  return (name, record) =>
    keepValid(record, ({ dropped, total, reason }) => {
      if (told.has(name)) return;
      told.add(name);
      logger.main.warn(`${name}: ${dropped} of ${total} records left out as damaged (${reason})`);
    });
}
