/*
 * Keeps the pilot's list of companion programs in a Zustand store that `persist` saves under its
 * own storage key. The schema serves twice: the TypeScript type is inferred from it, and
 * `storedList` takes it for the saved list. Each action builds a new array from the current one,
 * so subscribers see a changed reference.
 */
import { z } from 'zod';
import { create } from 'zustand';
import { persist } from 'zustand/middleware';
import { createUuid } from './createUuid';
import { persistOptions } from './persistence';
import { STORAGE_KEYS } from './storageKeys';
import { storedList } from './storedValues';

/** A program that the pilot uses beside X-Plane. */
const companionApp = z.object({
  id: z.string(),
  name: z.string(),
  exePath: z.string(),
  args: z.string().optional(),
  cwd: z.string().optional(),
  /** Whether it starts with X-Plane. */
  autoLaunch: z.boolean().catch(false),
  /** How long before X-Plane it starts. */
  delayBeforeXPlaneSec: z.number().catch(0),
});

/**
 * An entry stored without `autoLaunch` or `delayBeforeXPlaneSec` still parses, with false and 0;
 * one without `id`, `name` or `exePath` does not.
 */
export type CompanionApp = z.infer<typeof companionApp>;

interface CompanionAppsState {
  tools: CompanionApp[];
  addTool: (tool: Omit<CompanionApp, 'id'>) => void;
  updateTool: (id: string, changes: Partial<Omit<CompanionApp, 'id'>>) => void;
  removeTool: (id: string) => void;
}

export const useCompanionAppsStore = create<CompanionAppsState>()(
  persist(
    (set) => ({
      tools: [],
      // The new id is spread last, so it wins over an `id` that the given object may carry at run
      // time.
      addTool: (tool) => set(({ tools }) => ({ tools: [...tools, { ...tool, id: createUuid() }] })),
      // An unknown id leaves the entries as they were.
      updateTool: (id, changes) =>
        set(({ tools }) => ({
          tools: tools.map((tool) => (tool.id === id ? { ...tool, ...changes } : tool)),
        })),
      removeTool: (id) => set(({ tools }) => ({ tools: tools.filter((tool) => tool.id !== id) })),
    }),
    persistOptions({
      name: STORAGE_KEYS.companionApps,
      version: 1,
      fields: { tools: storedList(companionApp) },
    }),
  ),
);
