/*
 * Finds the folder for an exported plan from the kind of its target: a fixed one inside X-Plane,
 * one of the GTN trainer, or one inside a matching aircraft. Aircraft are found by scanning the
 * disk at each call, so newly installed ones count at once. Folders that can not be read count as
 * empty. The folder returned need not exist yet.
 */
import { existsSync } from 'node:fs';
import { readdir } from 'node:fs/promises';
import { basename, dirname, join } from 'node:path';
import type { ExportTarget } from '@common/plan/exportTargets';
import { isDirEntryDirectory } from '@core/files/dirEntries';

/** Inside the X-Plane folder. */
export const FMS_PLANS_FOLDER = join('Output', 'FMS plans');

export interface TrainerPlace {
  platform: NodeJS.Platform;
  documentsFolder: string;
  /** What the environment variable GTNSIMDATA says. */
  gtnSimData: string | undefined;
}

/** Where a plan is written; null when the aircraft or trainer that it is for is not installed. */
export async function resolveExportFolder(
  xplanePath: string,
  { folder }: ExportTarget,
  trainer: TrainerPlace,
): Promise<string | null> {
  if (folder.kind === 'fmsPlans') return join(xplanePath, FMS_PLANS_FOLDER);
  if (folder.kind === 'gtnTrainer') {
    const plans = gtnTrainerFolder(trainer);
    // The parent shows whether the trainer is there; the plan folder itself may still be missing.
    return existsSync(dirname(plans)) ? plans : null;
  }

  // The folders come sorted by name, so where several match, the first by name wins.
  const aircraft = (await findAircraftFolders(xplanePath)).find((path) =>
    folder.match.test(basename(path)),
  );
  if (!aircraft) return null;
  const routeFolders = folder.routeFolders.map((name) => join(aircraft, name));
  // The first listed folder that exists is used; if none does, the first in the list.
  return routeFolders.find((path) => existsSync(path)) ?? join(aircraft, folder.routeFolders[0]);
}

/** The folders of the installed aircraft, which stand alone or in a folder of their maker. */
async function findAircraftFolders(xplanePath: string): Promise<string[]> {
  const makers = await listFolders(join(xplanePath, 'Aircraft'));
  const models = await Promise.all(makers.map(listFolders));
  // Both levels are candidates, as "Aircraft/Model" and "Aircraft/Maker/Model" are equally
  // possible.
  const candidates = [...makers, ...models.flat()];
  // Results keep the order of the candidates, which the filter by index relies on.
  const hasAircraft = await Promise.all(candidates.map(holdsAircraftFile));
  return candidates
    .filter((_path, index) => hasAircraft[index])
    .sort((a, b) => basename(a).localeCompare(basename(b)));
}

async function listFolders(folder: string): Promise<string[]> {
  const entries = await readdir(folder, { withFileTypes: true }).catch(() => []);
  const areFolders = await Promise.all(entries.map((entry) => isDirEntryDirectory(entry, folder)));
  return entries.filter((_entry, index) => areFolders[index]).map(({ name }) => join(folder, name));
}

async function holdsAircraftFile(folder: string): Promise<boolean> {
  const names = await readdir(folder).catch(() => []);
  return names.some((name) => /\.acf$/i.test(name));
}

export function gtnTrainerFolder({ platform, documentsFolder, gtnSimData }: TrainerPlace): string {
  if (platform !== 'win32') return join(documentsFolder, 'Garmin', 'Trainers', 'GTN', 'FPLN');
  // "D:\GTN\" loses its last backslash; unset, empty or nothing but slashes falls back to the
  // usual folder.
  const trainers = gtnSimData?.replace(/[\\/]+$/, '') || 'C:\\ProgramData\\Garmin\\Trainers';
  return `${trainers}\\Databases\\FPLN`;
}
