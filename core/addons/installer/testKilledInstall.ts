/*
 * Takes its paths and mode from the command line, analyzes the archive, installs what was found
 * and reports on standard output. A parent process can wait for "installing" before it kills this
 * one, and reads "done" after it if the first add-on succeeded.
 */
import { dirname } from 'node:path';
import { parseArgs } from 'node:util';
import { createArchives } from '@core/addons/archives/archives';
import { createAddonBackups } from '@core/addons/backups/addonBackups';
import { createAddonLocks } from '@core/addons/browser/addonLocks';
import { createWorkJournal } from '@core/addons/workJournal';
import { createTestLogger } from '@core/logging/testLogger';
import { createTaskQueue } from '@core/navdata/loading/taskQueue';
import { createAddonInstaller } from './addonInstaller';

/** A program of its own that installs one archive, for a test that kills it in the middle. */

const { values } = parseArgs({
  options: {
    xplane: { type: 'string', default: '' },
    journal: { type: 'string', default: '' },
    archive: { type: 'string', default: '' },
    mode: { type: 'string', default: '' },
  },
});
const logger = createTestLogger();
const journal = createWorkJournal(values.journal, logger);
const archives = createArchives(journal);
/**
 * Locks and backups go beside the journal file, the same layout as in createTestInstaller, so both
 * can work on one folder.
 */
const userData = dirname(values.journal);
const installer = createAddonInstaller(values.xplane, {
  locks: createAddonLocks(userData, logger),
  backups: createAddonBackups(userData, logger),
  archives,
  journal,
  inTurn: createTaskQueue(),
  logger,
});

const found = await installer.analyze([values.archive]);
/**
 * A failed analysis leaves no tasks; nothing is installed then, and "done" is not written.
 */
const tasks = await installer.prepareInstallTasks(found.ok ? found.value : []);
const installMode = values.mode === 'clean' ? 'clean' : 'overwrite';
process.stdout.write('installing');
const installed = await installer.install(tasks.map((task) => ({ ...task, installMode })));
const isDone = installed.ok && installed.value[0]?.success;
// Otherwise both results are written out, so that the cause can be read from the output.
process.stdout.write(isDone ? 'done' : JSON.stringify([found, installed]));
