/*
 * Judges a folder purely by what exists on disk, with one error for each required entry that is
 * absent, folders before files.
 */
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { FOLDER_PROBLEMS, type PathValidation } from '@common/xplane/installation';

const REQUIRED_FOLDERS = ['Resources', 'Resources/default data'];
const REQUIRED_FILES = [
  'Resources/default data/earth_nav.dat',
  'Resources/default data/earth_fix.dat',
];

export function validateXPlanePath(folder: string): PathValidation {
  // Returning early keeps a folder that is gone from also being reported as four missing entries.
  if (!existsSync(folder)) return { valid: false, errors: [FOLDER_PROBLEMS.gone] };
  const missing = (relativePath: string) => !existsSync(join(folder, relativePath));
  const errors = [
    ...REQUIRED_FOLDERS.filter(missing).map((path) => `${FOLDER_PROBLEMS.lacksFolder}: ${path}`),
    ...REQUIRED_FILES.filter(missing).map((path) => `${FOLDER_PROBLEMS.lacksFile}: ${path}`),
  ];
  return { valid: errors.length === 0, errors };
}
