import type { z } from 'zod';
import type { StoredRecord } from './persistence';

/** Brings a slice that an older version of the program stored one step further. */
export interface SliceUpgrade {
  /** Runs on slices that were stored below this version. */
  below: number;
  /** Also gets all slices as they were before any was changed for this version. */
  change: (slice: StoredRecord, settings: StoredRecord) => StoredRecord;
}

/** Changes some fields of a slice. */
export type ChangeSlice<Settings> = (
  changes: Partial<Settings> | ((settings: Settings) => Partial<Settings>),
) => void;

/** One feature's part of the pilot's preferences, with all that the store has to know of it. */
export interface SettingsSlice<Schema extends z.ZodType<object>, Actions extends object> {
  /** Type, defaults and check of stored values in one. */
  schema: Schema;
  upgrades: readonly SliceUpgrade[];
  actions(change: ChangeSlice<z.output<Schema>>): Actions;
  /** For settings that take effect outside of the stores; called when all are restored or reset. */
  apply?(settings: z.output<Schema>): void;
}

export type AnySettingsSlice = SettingsSlice<z.ZodType<object>, object>;

/** Has the types of a slice's actions follow from its schema. */
export const settingsSlice = <Schema extends z.ZodType<object>, Actions extends object>(
  slice: SettingsSlice<Schema, Actions>,
): SettingsSlice<Schema, Actions> => slice;

export const without = (stored: StoredRecord, ...fields: string[]): StoredRecord =>
  Object.fromEntries(Object.entries(stored).filter(([field]) => !fields.includes(field)));
