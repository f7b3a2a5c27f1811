import type { CompanionLaunchRequest } from '@common/sim/companionApps';
import { create } from 'zustand';
import { persist } from 'zustand/middleware';
import { createUuid } from './createUuid';
import { persistOptions } from './persistence';
import { STORAGE_KEYS } from './storageKeys';

/** A program that the pilot uses beside X-Plane. */
export interface CompanionApp extends CompanionLaunchRequest {
  id: string;
  name: string;
  /** Start it with X-Plane, */
  autoLaunch: boolean;
  /** and this long before. */
  delayBeforeXPlaneSec: number;
}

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
      addTool: (tool) => set(({ tools }) => ({ tools: [...tools, { ...tool, id: createUuid() }] })),
      updateTool: (id, changes) =>
        set(({ tools }) => ({
          tools: tools.map((tool) => (tool.id === id ? { ...tool, ...changes } : tool)),
        })),
      removeTool: (id) => set(({ tools }) => ({ tools: tools.filter((tool) => tool.id !== id) })),
    }),
    persistOptions({ name: STORAGE_KEYS.companionApps, version: 1, fields: ['tools'] }),
  ),
);
