import { join } from 'node:path';
import { createFailureReports } from '@core/addons/failureReports';
import { createTestRegistry } from '@core/bridge/testRegistry';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { packArchive } from '../../../dev/addons/packArchive';
import { SAMPLE_ADDONS } from '../../../dev/addons/sampleAddons';
import { registerInstallerOperations } from './installerOperations';
import { createTestInstaller } from './testInstaller';

let bench: ReturnType<typeof createTestInstaller>;
let bridge: ReturnType<typeof createTestRegistry>;
/**
 * Read anew by `getXPlanePath` at each call, so a test can set it to null after the operations are
 * registered.
 */
let xplanePath: string | null;
const captureMessage = vi.fn();
const setProgressBar = vi.fn();
const showOpenDialog = vi.fn();

beforeEach(() => {
  vi.clearAllMocks();
  bench = createTestInstaller();
  xplanePath = bench.xplanePath;
  const { logger, installer } = bench;
  const dataManager = { getXPlanePath: () => xplanePath };
  bridge = createTestRegistry(logger);
  registerInstallerOperations(bridge.registry, {
    createInstaller: () => installer,
    dataManager,
    logger,
    failureReports: createFailureReports({
      crashReporter: { captureMessage },
      dataManager,
      logger,
      platform: 'linux',
      appVersion: '1.0.0',
    }),
    electron: {
      dialog: { showOpenDialog, showSaveDialog: vi.fn() },
      BrowserWindow: { getFocusedWindow: () => null, getAllWindows: () => [{ setProgressBar }] },
    },
  });
});
afterEach(() => bench.remove());

test('takes an archive from the question to its place, and tells how far it is', async () => {
  const path = packArchive(bench.folder, 'plugin', SAMPLE_ADDONS.plugin.files, { format: 'zip' });
  const found = (await bridge.call('addon:installer:analyze', [path], null)) as { value: object[] };
  const prepared = await bridge.call('addon:installer:prepareInstall', found.value);
  const { value: tasks } = prepared as { value: object[] };
  // Electron passes arguments between processes as structured clones, so the tasks have to survive
  // being copied like that.
  const installed = await bridge.call('addon:installer:install', structuredClone(tasks));
  expect(installed).toMatchObject({ ok: true, value: [{ success: true }] });
  expect(bridge.events.at(-1)).toEqual([
    'addon:installer:progress',
    expect.objectContaining({ phase: 'finalizing', overallPercent: 100 }),
  ]);
  // 100 percent arrives as the fraction 1, and the -1 after it takes the bar away again.
  expect(setProgressBar.mock.calls.slice(-2)).toEqual([[1], [-1]]);

  const [task] = tasks;
  // Sends the good task with some fields replaced, so that only the change can be the reason for
  // the refusal.
  const refused = async (changes: object) => {
    const answer = await bridge.call('addon:installer:install', [{ ...task, ...changes }]);
    return (answer as { error: object }).error;
  };
  // The answer names the archive, even where the target is what was refused.
  const traversal = { code: 'PATH_TRAVERSAL', path };
  // X-Plane's folder itself doesn't count as lying inside it.
  expect(await refused({ targetPath: bench.xplanePath })).toEqual(traversal);
  expect(await refused({ targetPath: join(bench.folder, 'elsewhere') })).toEqual(traversal);
  // Written as a template because `join` would resolve the dots before they were sent.
  expect(await refused({ targetPath: `${bench.xplanePath}/Aircraft/../..` })).toEqual(traversal);
  // Null doesn't fit the schema, so this answer comes from the handler for wrong arguments, which
  // treats a path that isn't text like one that leads out.
  expect(await refused({ targetPath: null })).toEqual(traversal);
  // Source and target stay as they were here, so no path is to blame and the task as a whole is
  // called invalid.
  for (const changes of [
    { archiveInternalRoot: '../' },
    { wrapIn: '../..' },
    { extractionChain: [{ entryPath: '/etc/passwd' }] },
    {
      variants: [{ root: 'a/', name: 'a', files: [{ source: 'a', destination: '../a', size: 1 }] }],
    },
  ]) {
    expect(await refused(changes)).toEqual({ code: 'INVALID_INPUT', field: 'task' });
  }
});

test('reports each task that fails, and not the call', async () => {
  const path = packArchive(bench.folder, 'plugin', SAMPLE_ADDONS.plugin.files, { format: 'zip' });
  const found = await bench.installer.analyze([path]);
  const tasks = await bench.installer.prepareInstallTasks(found.ok ? found.value : []);
  // A plugin's files under the type of an aircraft: the task gets through the schema and fails
  // only during the installation.
  const broken = tasks.map((task) => ({ ...task, addonType: 'Aircraft' }));
  expect(await bridge.call('addon:installer:install', broken)).toMatchObject({
    ok: true,
    value: [{ success: false, errorCode: 'VERIFY_MARKERS' }],
  });
  expect(captureMessage).toHaveBeenCalledOnce();
  expect(captureMessage).toHaveBeenCalledWith(
    'Add-on installer.install failed: VERIFY_MARKERS (Aircraft, zip)',
    'error',
    expect.objectContaining({
      fingerprint: ['addon-failure', 'installer.install', 'VERIFY_MARKERS'],
    }),
  );
});

test('answers what is wrong with a question', async () => {
  const ask = async (...args: unknown[]) =>
    ((await bridge.call('addon:installer:analyze', ...args)) as { error: object }).error;
  expect(await ask('a.zip')).toEqual({ code: 'INVALID_INPUT', field: 'filePaths' });
  // The paths are fine here, so the blame falls on the password that is a number.
  expect(await ask(['a.zip'], { 'a.zip': 1 })).toEqual({
    code: 'INVALID_INPUT',
    field: 'passwords',
  });
  // Refused for its dots alone, although it would resolve to a harmless-looking `/b.zip`.
  expect(await ask(['/a/../b.zip'])).toEqual({ code: 'PATH_TRAVERSAL', path: '/a/../b.zip' });
  expect(await ask(['/nowhere.zip'])).toMatchObject({ code: 'NOT_ARCHIVE', path: '/nowhere.zip' });
  xplanePath = null;
  // The argument is wrong too, but the missing folder is answered first.
  expect(await ask('a.zip')).toEqual({ code: 'NOT_FOUND', path: 'X-Plane path not configured' });
});

test('lets the pilot choose archives where he chose the last', async () => {
  showOpenDialog.mockResolvedValue({ canceled: false, filePaths: ['/home/pat/a.zip'] });
  const browse = () => bridge.call('addon:installer:browse');
  expect(await browse()).toEqual({ ok: true, value: ['/home/pat/a.zip'] });
  // The first call had no folder to remember yet. This one has to start in the folder of the file
  // chosen before.
  await browse();
  expect(showOpenDialog).toHaveBeenLastCalledWith(
    expect.objectContaining({ defaultPath: '/home/pat' }),
  );

  // A double click.
  showOpenDialog.mockClear();
  // Both calls are made before either is answered, and have to share one dialog.
  await Promise.all([browse(), browse()]);
  expect(showOpenDialog).toHaveBeenCalledOnce();
});
