import { createUuid } from '@app/stores/createUuid';
import { persistOptions } from '@app/stores/persistence';
import { STORAGE_KEYS } from '@app/stores/storageKeys';
import { storedList, storedMap, storedRecord } from '@app/stores/storedValues';
import { SceneryPriority } from '@common/addons/sceneryPack';
import type { Installation } from '@common/xplane/installation';
import { z } from 'zod';
import { create } from 'zustand';
import { persist } from 'zustand/middleware';

/** Packs that the pilot switches together. */
const sceneryGroup = z.object({
  id: z.string(),
  name: z.string(),
  /** Folder names. */
  members: storedList(z.string()),
  /** Packs whose folder name begins so are members too. */
  rule: z.object({ pattern: z.string(), mode: z.literal('prefix') }).optional(),
});

const sceneryPrefs = storedRecord({
  /** The pilot's own categories, by folder name. */
  categoryOverrides: storedMap(z.enum(SceneryPriority)),
  customGroups: storedList(sceneryGroup),
});

export type SceneryGroup = z.infer<typeof sceneryGroup>;
export type SceneryPrefs = z.infer<typeof sceneryPrefs>;
export type CategoryOverrides = SceneryPrefs['categoryOverrides'];

interface SceneryPrefsState {
  byXPlanePath: Record<string, SceneryPrefs>;
  /** Where each installation was the last time, by its id. */
  pathById: Record<string, string>;
  /** What was decided holds on where the pilot has renamed or moved the folder. */
  followInstallation: (installation: Pick<Installation, 'id' | 'path'>) => void;
  /** Null goes back to the category that was detected. */
  setCategoryOverride: (
    xplanePath: string,
    folderName: string,
    priority: SceneryPriority | null,
  ) => void;
  /** Answers the new group's id. */
  addCustomGroup: (xplanePath: string, group: Omit<SceneryGroup, 'id'>) => string;
  removeCustomGroup: (xplanePath: string, id: string) => void;
}

const NO_PREFS: SceneryPrefs = { categoryOverrides: {}, customGroups: [] };

/** What the pilot has decided on the scenery packs of each X-Plane folder. */
export const useSceneryPrefsStore = create<SceneryPrefsState>()(
  persist(
    (set) => {
      const change = (xplanePath: string, changeOne: (prefs: SceneryPrefs) => SceneryPrefs) =>
        set(({ byXPlanePath }) => ({
          byXPlanePath: {
            ...byXPlanePath,
            [xplanePath]: changeOne(sceneryPrefsFor(byXPlanePath, xplanePath)),
          },
        }));
      return {
        byXPlanePath: {},
        pathById: {},
        followInstallation: ({ id, path }) =>
          set(({ byXPlanePath, pathById }) => {
            const former = byXPlanePath[pathById[id] ?? path];
            return {
              pathById: { ...pathById, [id]: path },
              byXPlanePath: former ? { ...byXPlanePath, [path]: former } : byXPlanePath,
            };
          }),
        setCategoryOverride: (xplanePath, folderName, priority) =>
          change(xplanePath, (prefs) => {
            const { [folderName]: _former, ...others } = prefs.categoryOverrides;
            return {
              ...prefs,
              categoryOverrides: priority === null ? others : { ...others, [folderName]: priority },
            };
          }),
        addCustomGroup: (xplanePath, group) => {
          const id = createUuid();
          change(xplanePath, (prefs) => ({
            ...prefs,
            customGroups: [...prefs.customGroups, { id, ...group }],
          }));
          return id;
        },
        removeCustomGroup: (xplanePath, id) =>
          change(xplanePath, (prefs) => ({
            ...prefs,
            customGroups: prefs.customGroups.filter((group) => group.id !== id),
          })),
      };
    },
    persistOptions({
      name: STORAGE_KEYS.sceneryPrefs,
      version: 1,
      fields: { byXPlanePath: storedMap(sceneryPrefs), pathById: storedMap(z.string()) },
    }),
  ),
);

export const sceneryPrefsFor = (
  byXPlanePath: Record<string, SceneryPrefs>,
  xplanePath: string | null | undefined,
): SceneryPrefs => (xplanePath && byXPlanePath[xplanePath]) || NO_PREFS;
