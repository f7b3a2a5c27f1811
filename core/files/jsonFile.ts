import { readFileSync } from 'node:fs';
import { basename } from 'node:path';
import { parseJson } from '@common/text/parseJson';
import type { LogLevels } from '@core/logging/logger';
import type { ZodType } from 'zod';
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

  return {
    read(): Value | null {
      try {
        return parse(readFileSync(path, 'utf8'), schema);
      } catch (error) {
        const isAbsent = error instanceof Error && 'code' in error && error.code === 'ENOENT';
        if (!isAbsent) logger.warn(`Could not read ${name}`, error);
        return null;
      }
    },

    /** Whole or not at all. Answers whether it was saved; a failure is logged. */
    write(value: Value): boolean {
      try {
        replaceFileSync(path, JSON.stringify(value));
        return true;
      } catch (error) {
        logger.warn(`Could not save ${name}`, error);
        return false;
      }
    },
  };
}

/** Errors say where the content doesn't fit and never quote it. */
function parse<Value>(text: string, schema: ZodType<Value>): Value {
  const content = parseJson(text);
  if (content === undefined) throw new Error('Not valid JSON');
  const { success, data, error } = schema.safeParse(content);
  if (success) return data;
  const [issue] = error.issues;
  throw new Error(issue ? `${issue.path.join('.')}: ${issue.message}` : 'Another content');
}
