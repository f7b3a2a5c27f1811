import { z } from 'zod';
import { createUuid } from '../createUuid';
import { settingsSlice } from '../settingsSlice';
import { storedList, storedRecord } from '../storedValues';

const fmsExportTarget = z.object({
  id: z.string(),
  /** The SimBrief format of the file. */
  formatKey: z.string(),
  label: z.string(),
  folderPath: z.string(),
});

const schema = storedRecord({
  pilotId: z.string().catch(''),
  fmsExportTargets: storedList(fmsExportTarget),
});

/** Where the pilot wants one of SimBrief's files of each plan. */
export type FmsExportTarget = z.infer<typeof fmsExportTarget>;
type TargetFields = Omit<FmsExportTarget, 'id'>;

export const simbriefSettings = settingsSlice({
  schema,
  upgrades: [
    { below: 8, change: () => schema.parse({}) },
    { below: 21, change: (simbrief) => ({ ...simbrief, fmsExportTargets: [] }) },
  ],
  actions: (change) => ({
    updateSimbriefSettings: change,
    /** Answers the new target's id. */
    addFmsExportTarget: (target: TargetFields) => {
      const id = createUuid();
      change(({ fmsExportTargets }) => ({
        fmsExportTargets: [...fmsExportTargets, { ...target, id }],
      }));
      return id;
    },
    updateFmsExportTarget: (id: string, changes: Partial<TargetFields>) =>
      change(({ fmsExportTargets }) => ({
        fmsExportTargets: fmsExportTargets.map((target) =>
          target.id === id ? { ...target, ...changes } : target,
        ),
      })),
    removeFmsExportTarget: (id: string) =>
      change(({ fmsExportTargets }) => ({
        fmsExportTargets: fmsExportTargets.filter((target) => target.id !== id),
      })),
  }),
});
