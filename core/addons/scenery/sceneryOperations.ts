/*
 * Puts the scenery manager behind named bridge calls. Arguments are checked first; then
 * withScenery opens the manager for the current X-Plane folder and passes the call on, or answers
 * an error when no folder is chosen. Arguments that fail the check go to a refusal function, so
 * the caller gets a result of the usual shape there as well.
 */
import type { AddonResult } from '@common/addons/addonResult';
import { SceneryPriority } from '@common/addons/sceneryPack';
import { noArguments, safePath } from '@core/addons/addonArguments';
import type { FailureReports } from '@core/addons/failureReports';
import { NO_XPLANE_FOLDER, resultErr } from '@core/addons/results';
import type { Registrar } from '@core/bridge/registry';
import { z } from 'zod';
import type { SceneryManager } from './sceneryManager';

interface SceneryOperationDeps {
  failureReports: FailureReports;
  /** For the X-Plane folder of the moment; null when none is chosen. */
  openScenery: () => SceneryManager | null;
}

const MAX_NAME_LENGTH = 500;
/**
 * Bounds how many packs one setEnabled call can name.
 */
const MAX_NAMES = 5000;
const MAX_PATH_LENGTH = 1000;

const folderName = safePath(MAX_NAME_LENGTH);

/** The pilot's own kinds of packs. One that can't be used is dropped alone. */
const overrides = z.record(z.string(), z.unknown()).transform((entries) =>
  Object.fromEntries(
    Object.entries(entries).flatMap(([name, value]) => {
      // Each entry stands for itself: with a valid kind for Ortho and a word for Trees, Ortho
      // alone is left and the sort still runs. Names have to pass the same check as in the other
      // calls.
      const priority = z.enum(SceneryPriority).safeParse(value);
      return priority.success && folderName.safeParse(name).success ? [[name, priority.data]] : [];
    }),
  ),
);

export function registerSceneryOperations(
  registry: Pick<Registrar, 'handle'>,
  { failureReports, openScenery }: SceneryOperationDeps,
): void {
  const reporting = failureReports.reportingRegistry(registry);

  /** Answers for a pilot who has not chosen an X-Plane folder. */
  async function withScenery<Value>(
    ask: (scenery: SceneryManager) => Promise<AddonResult<Value>>,
  ): Promise<AddonResult<Value>> {
    // Opened for each call and not kept, so a newly chosen folder counts from the next call on.
    const scenery = openScenery();
    return scenery ? ask(scenery) : resultErr({ code: 'INI_NOT_FOUND', path: NO_XPLANE_FOLDER });
  }

  reporting.handle('addon:scenery:analyze', noArguments, () =>
    withScenery((scenery) => scenery.analyze()),
  );
  reporting.handle('addon:scenery:sort', z.tuple([overrides]), ([priorities = {}]) =>
    withScenery((scenery) => scenery.sort(new Map(Object.entries(priorities)))),
  );
  reporting.handle(
    'addon:scenery:setEnabled',
    z.tuple([z.array(folderName).min(1).max(MAX_NAMES), z.boolean()]),
    ([names, isEnabled]) => withScenery((scenery) => scenery.setEnabled(names, isEnabled)),
    refusePack,
  );
  // An empty order is allowed. The refusal names no pack, since the fault can lie anywhere in the
  // list.
  reporting.handle(
    'addon:scenery:saveOrder',
    z.tuple([z.array(folderName)]),
    ([names]) => withScenery((scenery) => scenery.saveOrder(names)),
    () => resultErr({ code: 'WRITE_FAILED', path: '', reason: 'Invalid folder names' }),
  );
  reporting.handle(
    'addon:scenery:toggle',
    z.tuple([folderName]),
    ([name]) => withScenery((scenery) => scenery.toggle(name)),
    refusePack,
  );
  reporting.handle(
    'addon:scenery:delete',
    z.tuple([folderName]),
    ([name]) => withScenery((scenery) => scenery.deletePack(name)),
    refusePack,
  );
  // Either argument can be the bad one, so the name is checked again to tell which error fits.
  reporting.handle(
    'addon:scenery:move',
    z.tuple([folderName, z.enum(['up', 'down'])]),
    ([name, direction]) => withScenery((scenery) => scenery.move(name, direction)),
    ([name, direction]) =>
      folderName.safeParse(name).success
        ? resultErr({ code: 'WRITE_FAILED', path: '', reason: 'Invalid direction' })
        : refusePack([name, direction]),
  );
  reporting.handle('addon:scenery:backup', noArguments, () =>
    withScenery((scenery) => scenery.backup()),
  );
  // Answers a plain list and not a result, so it is registered directly and gives an empty one
  // without a folder.
  registry.handle('addon:scenery:listBackups', () => openScenery()?.listBackups() ?? []);
  // Only the path's form is checked here; that it lies in the backup folder is for restore to
  // check.
  reporting.handle(
    'addon:scenery:restore',
    z.tuple([safePath(MAX_PATH_LENGTH)]),
    ([path]) => withScenery((scenery) => scenery.restore(path)),
    ([path]) => resultErr({ code: 'WRITE_FAILED', path: String(path), reason: 'Invalid path' }),
  );
}

/**
 * The values failed their check and can be of any type, hence String. A list of names comes out
 * joined by commas.
 */
const refusePack = ([name]: unknown[]) =>
  resultErr({ code: 'FOLDER_NOT_FOUND', folderName: String(name) });
