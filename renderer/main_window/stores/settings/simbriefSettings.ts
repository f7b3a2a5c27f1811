/*
 * Keeps the pilot's SimBrief id and the folders that are to receive its files, one target for each
 * file wanted. Stored targets are checked one by one, so a broken one is lost without the rest.
 * The actions find a target by the id that it got when it was added, and each puts a new list in
 * place of the old one.
 */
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
/**
 * The id is left out because `addFmsExportTarget` makes it and an update must not change it.
 */
type TargetFields = Omit<FmsExportTarget, 'id'>;

/** By format, the name that a target once got from it, and the one that SimBrief gives it. */
const RENAMED_FORMATS: Partial<Record<string, [former: string, name: string]>> = {
  xpn: ['Default X-Plane 12 (.fms)', 'X-Plane 11/12 without SID and STAR'],
  xpe: ['X-Plane 11 FMS (.fms)', 'X-Plane 11/12'],
  tfd: ['ToLiss A319/A321/A340', 'TFDi Design 717'],
  ffa: ['FlightFactor', 'FlightFactor A320'],
  psx: ['PMDG', 'Aerowinx PSX'],
  mjc: ['MilViz', 'Majestic Q400'],
  sfp: ['SimpleFlightPlan (universal)', 'Squawkbox'],
};

/**
 * Only a label that still equals the former name gives way, so one that the pilot typed stays.
 * With `psx`, 'PMDG' becomes 'Aerowinx PSX' and 'My cockpit' is kept.
 */
function renameTarget(target: FmsExportTarget): FmsExportTarget {
  // A format outside the table leaves both names undefined, and the target is returned as it is.
  const [former, name] = RENAMED_FORMATS[target.formatKey] ?? [];
  return name && target.label === former ? { ...target, label: name } : target;
}

export const simbriefSettings = settingsSlice({
  schema,
  upgrades: [
    { below: 8, change: () => schema.parse({}) },
    { below: 21, change: (simbrief) => ({ ...simbrief, fmsExportTargets: [] }) },
    {
      below: 53,
      // Parsed first, since `renameTarget` reads the fields of each target and the stored list may
      // hold anything.
      change: (stored) => {
        const simbrief = schema.parse(stored);
        return { ...simbrief, fmsExportTargets: simbrief.fmsExportTargets.map(renameTarget) };
      },
    },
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
    // An id that no target has changes nothing.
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
