/** Where a plan file goes. */
export type ExportFolder =
  | { kind: 'fmsPlans' }
  | { kind: 'gtnTrainer' }
  /** The first of `routeFolders` that exists in the installed aircraft whose folder's name matches. */
  | { kind: 'aircraft'; match: RegExp; routeFolders: readonly [string, ...string[]] };

/** One format in which a plan can be saved. */
interface ExportTargetRow {
  id: string;
  label: string;
  /**
   * A file of the pilot's own name, or always the same one. Where two kinds of file share a folder and
   * an extension, the end of the name tells them apart.
   */
  file: { extension: string; nameEnd?: string } | { name: string };
  folder: ExportFolder;
  /** Whether the file is replaced, or gets one more route. */
  mode: 'write' | 'append';
}

/** In the order of the menus. */
export const EXPORT_TARGETS = [
  {
    id: 'xplane',
    label: 'X-Plane',
    file: { extension: '.fms' },
    folder: { kind: 'fmsPlans' },
    mode: 'write',
  },
  {
    id: 'flightfactorBoeing',
    label: 'FlightFactor 757 / 767 / 777',
    file: { extension: '.fms', nameEnd: 'FF' },
    folder: { kind: 'fmsPlans' },
    mode: 'write',
  },
  {
    id: 'flightfactorA320',
    label: 'FlightFactor A320 Ultimate',
    file: { name: 'corte.in' },
    folder: {
      kind: 'aircraft',
      match: /flight ?factor.*a320|a320.*ultimate/i,
      routeFolders: ['data'],
    },
    mode: 'append',
  },
  {
    id: 'rotate',
    label: 'Rotate MD-80 / MD-11',
    file: { extension: '.txt' },
    folder: {
      kind: 'aircraft',
      match: /rotate/i,
      routeFolders: ['saved-routes', 'user-files/saved-routes', 'user-data/saved-routes'],
    },
    mode: 'write',
  },
  {
    id: 'jardesign',
    label: 'JARDesign',
    file: { extension: '.txt' },
    folder: { kind: 'aircraft', match: /jar ?design/i, routeFolders: ['FlightPlans'] },
    mode: 'write',
  },
  {
    id: 'ixeg',
    label: 'IXEG 737 Classic',
    file: { extension: '.fpl' },
    folder: { kind: 'aircraft', match: /ixeg/i, routeFolders: ['coroutes'] },
    mode: 'write',
  },
  {
    id: 'garminGtn',
    label: 'Garmin GTN (Reality XP)',
    file: { extension: '.gfp' },
    folder: { kind: 'gtnTrainer' },
    mode: 'write',
  },
] as const satisfies readonly ExportTargetRow[];

export type ExportFormat = (typeof EXPORT_TARGETS)[number]['id'];
export type ExportTarget = ExportTargetRow & { id: ExportFormat };

export function getExportTarget(id: ExportFormat): ExportTarget {
  const target = EXPORT_TARGETS.find((one) => one.id === id);
  if (!target) throw new Error(`Unknown export format ${id}`);
  return target;
}

export function isExportFormat(value: unknown): value is ExportFormat {
  return EXPORT_TARGETS.some(({ id }) => id === value);
}
