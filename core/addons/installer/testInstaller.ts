/*
 * Builds an installer with real archives, journal, locks and backups, all in one new temporary
 * folder. The parts are returned along with it, so a test can look into the same journal or
 * backups that the installer uses, and has to call remove at the end.
 */
import { mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createArchives } from '@core/addons/archives/archives';
import { createAddonBackups } from '@core/addons/backups/addonBackups';
import { createAddonLocks } from '@core/addons/browser/addonLocks';
import { createWorkJournal } from '@core/addons/workJournal';
import { createTestLogger } from '@core/logging/testLogger';
import { createTaskQueue } from '@core/navdata/loading/taskQueue';
import { createAddonInstaller } from './addonInstaller';

/** An installer for an X-Plane folder of its own. */
export function createTestInstaller() {
  const folder = mkdtempSync(join(tmpdir(), 'corvane-test-'));
  // A folder below the temporary one, so that journal, locks and backups lie beside X-Plane's
  // files and not among them.
  const xplanePath = join(folder, 'X-Plane 12');
  mkdirSync(xplanePath);
  const logger = createTestLogger();
  const journal = createWorkJournal(join(folder, 'addon-work.json'), logger);
  const archives = createArchives(journal);
  const locks = createAddonLocks(folder, logger);
  const backups = createAddonBackups(folder, logger);
  return {
    folder,
    xplanePath,
    logger,
    journal,
    archives,
    locks,
    backups,
    installer: createAddonInstaller(xplanePath, {
      archives,
      journal,
      locks,
      backups,
      inTurn: createTaskQueue(),
      logger,
    }),
    // With force, a folder that is already gone is no error.
    remove: () => rmSync(folder, { recursive: true, force: true }),
  };
}
