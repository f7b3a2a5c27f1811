import { basename } from 'node:path';
import { describeMisfit } from '@common/feeds/keepValid';
import { errorText } from '@common/text/errors';
import type { LogLevels } from '@core/logging/logger';
import type { ZodType } from 'zod';
import { readJson, setAside } from './readJson';
import { replaceFileSync } from './replaceFile';

/**
 * A small file of our own that holds one value. One that can't be used is logged and counts as
 * absent. Give the logger of your scope, such as `logger.main`.
 */
export function jsonFile<Value>(
  path: string,
  schema: ZodType<Value>,
  logger: Pick<LogLevels, 'warn'>,
) {
  /** "recent airports" for recent-airports.json. */
  const name = basename(path, '.json').replaceAll('-', ' ');
  /** What stands there may be whole, and its owner knows nothing of it. */
  let isUnread = false;

  function read(): Value | null {
    const reading = readJson(path);
    isUnread = reading.state === 'unreadable';
    if (reading.state === 'absent') return null;
    if (reading.state === 'unreadable') return notUsable(errorText(reading.error));
    if (reading.state === 'damaged') return notUsable(setDamagedAside());
    // Errors say where the content doesn't fit and never quote it.
    const { success, data, error } = schema.safeParse(reading.content);
    return success ? data : notUsable(describeMisfit(error));
  }

  /** Whole or not at all; throws when it can't be saved. */
  function save(value: Value, indent?: number): void {
    if (isUnread) throw new Error('What stands there could not be read, and would be lost');
    replaceFileSync(path, JSON.stringify(value, null, indent));
  }

  function setDamagedAside(): string {
    try {
      return `Not valid JSON, kept as ${setAside(path)}`;
    } catch (error) {
      return `Not valid JSON: ${errorText(error)}`;
    }
  }

  function notUsable(reason: string): null {
    logger.warn(`Could not read ${name}: ${reason}`);
    return null;
  }

  return {
    read,
    save,

    /** Saves what can be done without: answers whether that worked, and logs a failure. */
    write(value: Value): boolean {
      try {
        save(value);
        return true;
      } catch (error) {
        logger.warn(`Could not save ${name}`, error);
        return false;
      }
    },
  };
}
