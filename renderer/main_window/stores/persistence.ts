import { rendererLogger } from '@app/logging/rendererLogger';
import { isPlainObject } from '@common/collections/isPlainObject';
import { createJSONStorage, type PersistOptions, type StateStorage } from 'zustand/middleware';

export type StoredRecord = Record<string, unknown>;

/** Brings a record that an older version of the program stored one step further. */
export interface MigrationStep {
  /** Runs on records that were stored below this version, */
  below: number;
  /** and not below this one. */
  from?: number;
  change: (stored: StoredRecord) => StoredRecord;
}

interface PersistedStore<State, Field extends keyof State> {
  name: string;
  version?: number;
  fields: readonly Field[];
  migrations?: readonly MigrationStep[];
  /** Called with the state after every restore, also when there was nothing to restore. */
  onRestored?: (state: State) => void;
}

/** How a store keeps some of its fields in the browser's storage. */
export function persistOptions<State extends object, Field extends keyof State>({
  name,
  version = 0,
  fields,
  migrations = [],
  onRestored,
}: PersistedStore<State, Field>): PersistOptions<State, Pick<State, Field>> {
  return {
    name,
    version,
    storage: createJSONStorage(createPageStorage),
    partialize: (state) => pick(state, fields),
    migrate: (stored, storedVersion) =>
      // The steps bring a stored record to today's shape; nothing can check that but their tests.
      migrateRecord(migrations, asRecord(stored), storedVersion) as unknown as Pick<State, Field>,
    merge: (stored, current) => ({ ...current, ...pick(asRecord(stored) as State, fields) }),
    onRehydrateStorage: () => (state, error) => {
      if (error) rendererLogger.warn(`Could not restore ${name}`, error);
      if (state) onRestored?.(state);
    },
  };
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

function pick<State extends object, Field extends keyof State>(
  state: State,
  fields: readonly Field[],
): Pick<State, Field> {
  const present = fields.filter((field) => state[field] !== undefined);
  return Object.fromEntries(present.map((field) => [field, state[field]])) as Pick<State, Field>;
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
