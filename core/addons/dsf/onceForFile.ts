import { statSync } from 'node:fs';

/**
 * Reads each file once, and again when its size or time has changed. Fails where the file can't be
 * examined. A full memory is emptied.
 */
export function onceForFile<Value>(
  read: (path: string) => Promise<Value>,
  maxFiles = Number.POSITIVE_INFINITY,
): (path: string) => Promise<Value> {
  const known = new Map<string, { version: string; value: Value }>();
  return async (path) => {
    const { size, mtimeMs } = statSync(path);
    const version = `${size}:${mtimeMs}`;
    const last = known.get(path);
    if (last?.version === version) return last.value;

    const value = await read(path);
    if (known.size >= maxFiles) known.clear();
    known.set(path, { version, value });
    return value;
  };
}
