import { rendererLogger } from '@app/logging/rendererLogger';
import { isPlainObject } from '@common/collections/isPlainObject';
import type { z } from 'zod';
import { createJSONStorage, type PersistOptions, type StateStorage } from 'zustand/middleware';

export type StoredRecord = Record<string, unknown>;

/** Brings a record that an older version of the program stored one step further. */
export interface MigrationStep {
  /** Runs on records that were stored below this version. */
  below: number;
  /** Runs on records that were stored at this version or later. */
  from?: number;
  change: (stored: StoredRecord) => StoredRecord;
}

interface PersistedStore<State> {
  name: string;
  version?: number;
  /** What is kept of the state, each field with the check that a stored one must pass. */
  fields: NoInfer<{ [Field in keyof State]?: z.ZodType<State[Field]> }>;
  migrations?: readonly MigrationStep[];
  /** Called with the state after every restore, also when there was nothing to restore. */
  onRestored?: (state: NoInfer<State>) => void;
}

/** How a store keeps some of its fields in the browser's storage. */
export function persistOptions<State extends object>({
  name,
  version = 0,
  fields,
  migrations = [],
  onRestored,
}: PersistedStore<State>): PersistOptions<State, StoredRecord> {
  const checks = Object.entries<z.ZodType | undefined>(fields);
  return {
    name,
    version,
    storage: createJSONStorage(createPageStorage),
    partialize: (state) => {
      const values = new Map<string, unknown>(Object.entries(state));
      return Object.fromEntries(checks.map(([field]) => [field, values.get(field)]));
    },
    migrate: (stored, storedVersion) => migrateRecord(migrations, asRecord(stored), storedVersion),
    merge: (stored, current) => ({ ...current, ...soundFields(checks, asRecord(stored)) }),
    onRehydrateStorage: () => (state, error) => {
      if (error) rendererLogger.warn(`Could not restore ${name}`, error);
      if (state) onRestored?.(state);
    },
  };
}

/** A field that is missing or of another kind leaves the store's own value. */
function soundFields(
  checks: [field: string, check: z.ZodType | undefined][],
  stored: StoredRecord,
): StoredRecord {
  const sound = checks.flatMap(([field, check]) => {
    if (!check || !(field in stored)) return [];
    const { success, data } = check.safeParse(stored[field]);
    return success ? [[field, data]] : [];
  });
  return Object.fromEntries(sound);
}

export function migrateRecord(
  steps: readonly MigrationStep[],
  stored: StoredRecord,
  version: number,
): StoredRecord {
  return steps
    .filter(({ below, from = 0 }) => version >= from && version < below)
    .reduce((record, { change }) => change(record), stored);
}

export function asRecord(value: unknown): StoredRecord {
  return isPlainObject(value) ? value : {};
}

/**
 * The browser's storage for one store. Stores change at the map's frame rate while little of that is
 * kept, so a text that is there already is not written again.
 */
function createPageStorage(): StateStorage {
  const storage = pageStorage();
  let lastText: string | null = null;
  return {
    getItem: (key) => {
      lastText = storage?.getItem(key) ?? null;
      return lastText;
    },
    setItem: (key, text) => {
      if (text === lastText) return;
      try {
        storage?.setItem(key, text);
        lastText = text;
      } catch (error) {
        rendererLogger.warn(`Could not store ${key}`, error);
      }
    },
    removeItem: (key) => {
      lastText = null;
      storage?.removeItem(key);
    },
  };
}

/** Null where the browser keeps nothing for the page: stores then last as long as it. */
function pageStorage(): Storage | null {
  try {
    return globalThis.localStorage ?? null;
  } catch {
    return null;
  }
}
