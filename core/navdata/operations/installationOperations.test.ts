import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createTestRegistry } from '@core/bridge/testRegistry';
import { createConfigStore } from '@core/config/configStore';
import { createTestLogger } from '@core/logging/testLogger';
import { createInstallationSwitch } from '@core/navdata/installations/installationSwitch';
import { validateXPlanePath } from '@core/navdata/installations/validateXPlanePath';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { registerInstallationOperations } from './installationOperations';

let home: string;
beforeEach(() => {
  home = mkdtempSync(join(tmpdir(), 'corvane-xplane-'));
});
afterEach(() => rmSync(home, { recursive: true }));

/**
 * Two empty files are enough for the validation to accept a folder; a folder without them, such as
 * home itself, is refused.
 */
function createXPlaneFolder(name: string): string {
  const folder = join(home, name);
  mkdirSync(join(folder, 'Resources/default data'), { recursive: true });
  writeFileSync(join(folder, 'Resources/default data/earth_nav.dat'), '');
  writeFileSync(join(folder, 'Resources/default data/earth_fix.dat'), '');
  return folder;
}

/** The operations as the main window's page calls them, over a real configuration. */
function setUp({ pick = [] as string[] } = {}) {
  const logger = createTestLogger();
  const config = createConfigStore({ folder: join(home, 'data'), logger, validateXPlanePath });
  // The path goes through the real configuration, so a test that reads it back sees what was
  // stored. Only clear is a spy.
  const dataManager = {
    getXPlanePath: () => config.readConfiguredXPlanePath(),
    setXPlanePath: (folder: string) => config.writeXPlanePath(folder),
    clear: vi.fn(async () => undefined),
  };
  const mainWindow = { current: () => null, showInstallation: vi.fn() };
  const { registry, call } = createTestRegistry(logger);
  // An empty pick acts as a cancelled dialog.
  const showOpenDialog = async () => ({ canceled: pick.length === 0, filePaths: pick });
  const electron = { dialog: { showOpenDialog } };
  const deps = { config, dataManager, electron, logger, mainWindow };
  const installationSwitch = createInstallationSwitch(deps);
  registerInstallationOperations(registry, { ...deps, installationSwitch });
  return { call, config, dataManager, logger, mainWindow };
}

test('changing the folder clears the data, unless the folder is refused', async () => {
  const folder = createXPlaneFolder('X-Plane 12');
  const { call, dataManager, logger } = setUp();
  expect(await call('xplane:changePath', join(home, 'gone'))).toEqual({
    success: false,
    errors: ['Path does not exist'],
  });
  // Written as a template because join would resolve the two dots, and the path would arrive as a
  // plain valid one.
  expect(await call('xplane:changePath', `${folder}/../X-Plane 12`)).toEqual({
    success: false,
    errors: ['Invalid path'],
  });
  // setPath throws on a refused argument, where changePath answers with the errors.
  expect(() => call('xplane:setPath', 7)).toThrow('Invalid path');
  // The whole log is compared: the missing folder from the first call is a normal answer and
  // leaves no line.
  expect(logger.lines).toEqual([
    expect.stringContaining('Refused xplane:changePath: 0: Blocked path traversal'),
    expect.stringContaining('Refused xplane:setPath: 0: Invalid path'),
  ]);
  expect(dataManager.clear).not.toHaveBeenCalled();

  expect(await call('xplane:changePath', folder)).toEqual({ success: true, errors: [] });
  expect(dataManager.clear).toHaveBeenCalledOnce();
  expect(await call('xplane:getPath')).toBe(folder);
});

test('installations are added, renamed, switched and removed', async () => {
  const { call, config, dataManager, mainWindow } = setUp();
  const folders = [createXPlaneFolder('stable'), createXPlaneFolder('beta')];
  for (const folder of folders) {
    expect(await call('xplane:addInstallation', 'New', folder)).toMatchObject({ success: true });
  }
  // An empty name is refused by throwing, while a folder that won't do comes back as an answer
  // without success.
  expect(() => call('xplane:addInstallation', '', folders[0])).toThrow('Invalid installation name');
  expect(await call('xplane:addInstallation', 'Empty', home)).toMatchObject({ success: false });

  const [stable, beta] = config.listInstallations();
  // Adding installations makes none of them active; that takes a switch.
  expect(await call('xplane:getActiveInstallation')).toBeNull();
  expect(await call('xplane:renameInstallation', beta?.id, 'Beta')).toBe(true);
  // An unknown id must fail before anything is cleared.
  expect(await call('xplane:switchInstallation', 'unknown')).toBe(false);
  expect(dataManager.clear).not.toHaveBeenCalled();
  expect(await call('xplane:switchInstallation', beta?.id)).toBe(true);
  expect(dataManager.clear).toHaveBeenCalledOnce();
  // The window gets the new name, so the rename has to be stored before the switch reads it.
  expect(mainWindow.showInstallation).toHaveBeenCalledWith('Beta');

  // The installation stays in the list although its folder is gone. Switching to it must fail,
  // leave the count of clears at one and keep the beta folder in use.
  rmSync(join(home, 'stable'), { recursive: true });
  expect(await call('xplane:switchInstallation', stable?.id)).toBe(false);
  expect(dataManager.clear).toHaveBeenCalledOnce();
  expect(await call('xplane:getPath')).toBe(folders[1]);
  // The active installation can't be removed. The other one can, even without its folder on disk.
  expect(await call('xplane:removeInstallation', beta?.id)).toBe(false);
  expect(await call('xplane:removeInstallation', stable?.id)).toBe(true);
});

test('a choice that can not be stored changes nothing', async () => {
  const { call, dataManager } = setUp();
  const folder = createXPlaneFolder('X-Plane 12');
  // A file in the place of the configuration folder makes saving fail. It can be written after
  // setUp because the store has not created that folder by then.
  writeFileSync(join(home, 'data'), 'a file where the folder should be');
  const failure = { success: false, errors: ['Failed to save configuration'] };
  expect(await call('xplane:addInstallation', 'Main', folder)).toEqual(failure);
  expect(await call('xplane:changePath', folder)).toEqual(failure);
  // The data of the old folder must survive when the new choice was not saved.
  expect(dataManager.clear).not.toHaveBeenCalled();
});

test('browsing answers the picked folder and whether it will do', async () => {
  const folder = createXPlaneFolder('X-Plane 12');
  expect(await setUp({ pick: [folder] }).call('xplane:browseForPath')).toEqual({
    path: folder,
    valid: true,
    errors: [],
  });
  // Null tells a cancelled dialog from a picked folder that is not valid, which would come with
  // its errors.
  expect(await setUp().call('xplane:browseForPath')).toBeNull();
});
