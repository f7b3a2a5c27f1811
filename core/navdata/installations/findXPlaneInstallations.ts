/*
 * Combines each usual place with each version folder name and keeps the paths that pass
 * validateXPlanePath, version 12 before 11 within a place.
 */
import { join } from 'node:path';
import { validateXPlanePath } from './validateXPlanePath';

const VERSION_FOLDERS = ['X-Plane 12', 'X-Plane 11'];

/** The X-Plane folders in the usual places. */
export function findXPlaneInstallations(environment: NodeJS.ProcessEnv = process.env): string[] {
  const home = environment.HOME || environment.USERPROFILE || '';
  const places = [home, '/Applications', 'C:\\', join(home, 'Desktop')];
  const candidates = places.flatMap((place) => VERSION_FOLDERS.map((name) => join(place, name)));
  // The Set drops paths that occur twice, as when two places coincide.
  return [...new Set(candidates)].filter((folder) => validateXPlanePath(folder).valid);
}
