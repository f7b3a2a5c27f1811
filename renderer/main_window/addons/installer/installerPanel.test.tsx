// @vitest-environment happy-dom
import { NOTHING_BEGUN, useAddonManagerStore } from '@app/addons/useAddonManagerStore';
import { initI18n } from '@app/locales/i18n';
import { Toaster } from '@app/ui/Toaster';
import { TooltipProvider } from '@app/ui/Tooltip';
import type { AddonError, AddonResult } from '@common/addons/addonResult';
import type { AddonType, DetectedAddon } from '@common/addons/detectedAddon';
import type { InstallTask, InstallTaskResult } from '@common/addons/installTask';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { InstallerPanel } from './InstallerPanel';

/**
 * Also the sourcePath of the add-ons that task() makes. The analysis matches add-ons to archives
 * by this path, and an archive without a match counts as unknown.
 */
const archive = '/downloads/jet.zip';
/**
 * What the stubbed file dialog returns. A test changes it before it calls browse.
 */
let chosen = [archive];
const track = vi.fn();
const analyze =
  vi.fn<
    (
      paths: string[],
      passwords: Record<string, string>,
      others?: DetectedAddon[],
    ) => Promise<AddonResult<DetectedAddon[]>>
  >();
const install = vi.fn<(tasks: InstallTask[]) => Promise<AddonResult<InstallTaskResult[]>>>();

const open = () =>
  render(
    <QueryClientProvider client={new QueryClient()}>
      <TooltipProvider>
        <InstallerPanel />
      </TooltipProvider>
    </QueryClientProvider>,
  );

// The panel is already open when a test's body starts. Setting the answers of analyze and install
// there is still in time, as they are called only after a click.
beforeEach(() => {
  chosen = [archive];
  void initI18n();
  vi.stubGlobal('analyticsAPI', { track });
  vi.stubGlobal('addonManagerAPI', {
    installer: {
      browse: async () => ({ ok: true, value: chosen }),
      analyze,
      // Hands the add-ons back as they are, which is why task() builds complete install tasks: the
      // same objects serve as detected add-ons and as tasks.
      prepareInstall: async (addons: DetectedAddon[]) => ({ ok: true, value: addons }),
      install,
      // Never reports any progress; the inner function stands for the unsubscribing.
      onProgress: () => () => undefined,
    },
  });
  open();
});
afterEach(() => {
  cleanup();
  // The store outlives the panel, so without this the finds of one test would show up in the next.
  // It comes after cleanup, when no mounted panel can react to it.
  useAddonManagerStore.setState(NOTHING_BEGUN);
  vi.resetAllMocks();
  vi.unstubAllGlobals();
});

const browse = () => fireEvent.click(screen.getByRole('button', { name: /^Drop or click/ }));
const failed = (error: AddonError) => ({ ok: false as const, error });

/**
 * An add-on without conflict, warning or variant, which a test varies by spreading it. The 3 MiB
 * are what the sum in a later test builds on.
 */
function task(id: string, addonType: AddonType): InstallTask {
  return {
    id,
    addonType,
    displayName: `The ${id}`,
    sourcePath: archive,
    sourceFormat: 'zip',
    archiveFormat: 'zip',
    archiveInternalRoot: null,
    markerPath: '',
    estimatedSize: 3 * 1024 ** 2,
    warnings: [],
    liveryInfo: null,
    wrapIn: null,
    variants: [],
    extractionChain: [],
    password: null,
    navdataInfo: null,
    versionInfo: null,
    targetPath: `/X-Plane 12/${id}`,
    conflictExists: false,
    isLocked: false,
    installMode: 'fresh',
    backupOptions: { liveries: true, configFiles: true, configPatterns: [], navdata: true },
    sizeConfirmed: false,
    existingVersion: null,
    existingNavdata: null,
    variant: null,
  };
}

test('a locked archive takes three passwords, and asks afresh when it comes again', async () => {
  // No password ever opens this archive: without one it asks, and with any it says the password is
  // wrong.
  analyze.mockImplementation(async (_paths, passwords) =>
    failed({
      code: passwords[archive] === undefined ? 'PASSWORD_REQUIRED' : 'INVALID_PASSWORD',
      path: archive,
    }),
  );
  const enterPassword = async (password: string) => {
    const field = await screen.findByLabelText('Password', { selector: 'input' });
    fireEvent.change(field, { target: { value: password } });
    fireEvent.click(screen.getByRole('button', { name: 'Unlock' }));
  };

  browse();
  await enterPassword('one');
  await screen.findByText('Wrong password. 2 attempts left.');
  await enterPassword('two');
  await screen.findByText('Wrong password. 1 attempt left.');
  // Wrong passwords within the limit are no event. The third one ends the analysis, and that is
  // tracked once.
  expect(track).not.toHaveBeenCalled();
  await enterPassword('three');
  await screen.findByText(/^Too many wrong passwords/);
  expect(track).toHaveBeenCalledExactlyOnceWith(
    'addon_detected',
    expect.objectContaining({ result: 'error', reason: 'invalid_password', source: 'zip' }),
  );

  // The count must start at zero again for the same path, so the dialog asks without a word about
  // a wrong password.
  browse();
  await screen.findByText(/^jet\.zip is protected/);
  expect(screen.queryByText(/^Wrong password/)).toBeNull();
});

test('archives that stay locked or are broken are named, and the others offered', async () => {
  chosen = ['/downloads/locked.zip', '/downloads/broken.zip', archive];
  // Archives are first analyzed one per call, so the first path tells which one is meant.
  analyze.mockImplementation(async ([path = '']) => {
    if (path === archive) return { ok: true, value: [task('jet', 'Aircraft')] };
    if (path.includes('locked')) return failed({ code: 'PASSWORD_REQUIRED', path });
    return failed({ code: 'SUSPICIOUS_RATIO', ratio: 900, limit: 100 });
  });
  browse();
  // Gives up locked.zip alone; the analysis goes on with the other two.
  fireEvent.click(await screen.findByRole('button', { name: 'Cancel' }));
  await screen.findByText('The jet');
  // The list has to match in full: an alert for broken.zip, and none for the archive that was
  // cancelled.
  expect(screen.getAllByRole('alert').map(({ textContent }) => textContent)).toEqual([
    expect.stringMatching(/^broken\.zip.*zip bomb/),
  ]);
});

test('archives that say nothing alone are looked into again with what came with them, and named if that is no help', async () => {
  const [part, manual] = ['/downloads/jet 4K.zip', '/downloads/manual.zip'];
  chosen = [part, manual, archive];
  // Kept as one object, because the mock tests by identity that this very add-on is passed along
  // on the second look.
  const jet = task('jet', 'Aircraft');
  // On the first look jet.zip gives an aircraft, the 4K part a plugin and manual.zip nothing.
  // Neither of the latter two says what it belongs to, so both are sent again in one call, with
  // the jet as the third argument. Now the part turns out to be an aircraft, and the manual still
  // gives nothing.
  analyze.mockImplementation(async (paths, _passwords, others) => {
    if (paths.includes(archive)) return { ok: true, value: [jet] };
    // Alone, the aircraft's own plugin looks like one for all.
    const found = others?.includes(jet) ? task('4K', 'Aircraft') : task('fbw', 'Plugin');
    return { ok: true, value: paths.includes(part) ? [{ ...found, sourcePath: part }] : [] };
  });
  browse();
  const leftOut = 'Also found, but not installed: manual.zip';
  await screen.findByText(leftOut);
  screen.getByRole('heading', { name: 'The 4K' });
  // The second find has to replace the plugin of the first look, not stand beside it.
  expect(screen.queryByRole('heading', { name: 'The fbw' })).toBeNull();
  install.mockResolvedValue({ ok: true, value: [] });
  fireEvent.click(screen.getByRole('button', { name: 'Install 2 add-ons' }));
  const installMore = await screen.findByRole('button', { name: 'Install more add-ons' });
  // The warning stays beside the outcome and goes when the pilot clears it.
  screen.getByText(leftOut);
  fireEvent.click(installMore);
  expect(screen.queryByText(leftOut)).toBeNull();
});

test('of each split archive only one part is looked into', async () => {
  // Seven files, four archives. The part that comes first in the list stands for its set: b.7z.002
  // although no .001 was chosen, and c.r00 because it precedes c.rar.
  const parts = ['a.part1.rar', 'a.part2.rar', 'b.7z.002', 'b.7z.003', 'c.r00', 'c.rar', 'd.zip'];
  chosen = parts.map((name) => `/downloads/${name}`);
  // With no add-on found anywhere there is nothing to compare with, so no second look adds a fifth
  // call.
  analyze.mockResolvedValue({ ok: true, value: [] });
  browse();
  await screen.findByText(/^No X-Plane add-on found/);
  expect(analyze.mock.calls.map(([[path = '']]) => path.slice('/downloads/'.length))).toEqual([
    'a.part1.rar',
    'b.7z.002',
    'c.r00',
    'd.zip',
  ]);
});

test('what was found waits while the panel is closed, and what could not be installed says why', async () => {
  const tasks = [
    task('airport', 'Scenery'),
    task('library', 'SceneryLibrary'),
    task('jet', 'Aircraft'),
  ];
  analyze.mockResolvedValue({ ok: true, value: tasks });
  const failure = { success: false as const, backupPath: null, error: 'went wrong' };
  // One success and one failure make a partial outcome. The airport's success brings up the
  // scenery hint, and the library's params fill the file name into its error text.
  install.mockResolvedValue({
    ok: true,
    value: [
      {
        taskId: 'airport',
        success: true,
        backupPath: null,
        verificationStats: { totalFiles: 1, verifiedFiles: 1, failedFiles: 0, skippedFiles: 0 },
      },
      {
        ...failure,
        taskId: 'library',
        errorCode: 'VERIFY_FAILED',
        errorParams: { files: 'library.txt' },
      },
    ],
  });

  browse();
  await screen.findByText('Detected 3 add-ons');
  // Three times 3 MiB, counted before the jet is unticked.
  expect(screen.getByText('· 9.0 MB')).toBeTruthy();
  fireEvent.click(screen.getByRole('checkbox', { name: 'The jet' }));
  // Unmounting plays the part of closing the panel. The finds and the unticked jet must both be
  // there after opening it again, hence 2 add-ons on the button and not 3.
  cleanup();
  open();
  fireEvent.click(screen.getByRole('button', { name: 'Install 2 add-ons' }));

  await screen.findByText('Installed 1 of 2 add-ons');
  expect(install.mock.calls[0]?.[0].map(({ id }) => id)).toEqual(['airport', 'library']);
  expect(screen.getByText(/did not land in place after the install: library\.txt/)).toBeTruthy();
  expect(screen.getByText(/^Start X-Plane once/)).toBeTruthy();
  // The type and the error code are tracked in snake case: SceneryLibrary becomes scenery_library.
  expect(track).toHaveBeenCalledWith('addon_installed', {
    type: 'scenery_library',
    success: false,
    error_code: 'verify_failed',
  });

  // Unlike finds that still wait, an outcome that was seen is gone once the panel is closed.
  cleanup();
  open();
  expect(screen.queryByText('The airport')).toBeNull();
});

test('versions of one add-on in an archive are told apart, and wait for a choice', async () => {
  // Name and target stay the same while the folder in the archive differs. The marker path is
  // given relative to the add-on's root, so two folders can hold the same marker.
  const inFolder = (id: string, folder: string, markerPath = 'Earth nav data/apt.dat') => ({
    ...task(id, 'Scenery'),
    displayName: 'KSEA',
    targetPath: '/X-Plane 12/Custom Scenery/KSEA',
    archiveInternalRoot: `${folder}/KSEA/`,
    markerPath: `${folder}/KSEA/${markerPath}`,
  });
  // The first two share target and marker, apt.dat, and so count as versions of each other. The
  // library has a target of its own.
  const versions = [inFolder('old', 'XP11'), inFolder('new', 'XP12'), task('library', 'Scenery')];
  // Another part of it, and not another version.
  const part = inFolder('mesh', 'Mesh', 'Earth nav data/+40-130/+47-123.dsf');
  // Two scripts bring the same one.
  const modules = ['Hud', 'Wipers'].map((folder) => ({
    ...task(folder, 'LuaScript'),
    targetPath: '/X-Plane 12/Resources/plugins/FlyWithLua/Modules',
    archiveInternalRoot: `${folder}/Modules/`,
    markerPath: `${folder}/Modules/json.lua`,
  }));
  analyze.mockResolvedValue({ ok: true, value: [...versions, part, ...modules] });
  browse();
  const boxes = await screen.findAllByRole('checkbox');
  // The two versions start unticked, so that the pilot has to choose; the rest start ticked. Those
  // that share a target are labelled by their folder, while the library keeps its name.
  expect(
    boxes.map((box) => ['aria-label', 'aria-checked'].map((name) => box.getAttribute(name))),
  ).toEqual([
    ['XP11/KSEA', 'false'],
    ['XP12/KSEA', 'false'],
    ['The library', 'true'],
    ['Mesh/KSEA', 'true'],
    ['Hud/Modules', 'true'],
    ['Wipers/Modules', 'true'],
  ]);
  // The row's own text names the folder too, not just the label of its checkbox.
  expect(screen.getByText(/^XP12\/KSEA · /)).toBeTruthy();
});

test('navigation data that are installed, but can not be used, are told of', async () => {
  const loaded = { loaded: true, source: '/X-Plane 12/Custom Data/earth_nav.dat' };
  // Not loaded, yet missing from ignoredFiles, so the message can give no closer fault than that
  // it can't be read.
  const waypoints = { loaded: false, source: '/X-Plane 12/Custom Data/earth_fix.dat' };
  const path = 'Custom Data/earth_awy.dat';
  const ignoredFiles = [{ path, fault: 'cutOff', hasStandIn: true }];
  const status = { navaids: loaded, airways: loaded, waypoints, ignoredFiles };
  vi.stubGlobal('appAPI', { getLoadingStatus: async () => ({ status }) });
  analyze.mockResolvedValue({ ok: true, value: [task('cycle', 'Navdata')] });
  // An empty list of results is enough here, as the messages come from the loading status.
  install.mockResolvedValue({ ok: true, value: [] });
  // The messages are toasts, which the panel doesn't render itself, so the test mounts their
  // container beside it.
  render(<Toaster />);
  browse();
  fireEvent.click(await screen.findByRole('button', { name: 'Install add-on' }));
  await screen.findByText(/earth_awy\.dat can't be used: it is cut off\. X-Plane's own data/);
  await screen.findByText(/earth_fix\.dat can't be used: it can not be read\. You go without/);
});
