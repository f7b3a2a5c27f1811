/*
 * Connects the add-on browser's channels to the code that does the work. A request's arguments are
 * described by a schema, and most handlers then go through withBrowser, which supplies the browser
 * for the current X-Plane folder or answers NOT_FOUND. Locks and update checks go to their own
 * objects, passed in through the deps. Most channels are registered through the registry that
 * failureReports wraps, while deleting a livery and reading an icon use the plain one.
 */
import type { AddonResult } from '@common/addons/addonResult';
import {
  installedAircraftSchema,
  installedPluginSchema,
} from '@common/addons/installedAddonsSchema';
import { noArguments } from '@core/addons/addonArguments';
import type { FailureReports } from '@core/addons/failureReports';
import { NO_XPLANE_FOLDER, resultErr, resultOk } from '@core/addons/results';
import type { Registrar } from '@core/bridge/registry';
import type { Logger } from '@core/logging/logger';
import { z } from 'zod';
import type { AddonBrowser } from './addonBrowser';
import type { AddonLocks, LockedKind } from './addonLocks';
import type { AddonUpdates } from './addonUpdates';
import { readAircraftIcon } from './aircraftIcon';

interface BrowserOperationDeps {
  failureReports: FailureReports;
  /** For the X-Plane folder of the moment; null when none is chosen. */
  openBrowser: () => AddonBrowser | null;
  getXPlanePath: () => string | null;
  locks: AddonLocks;
  updates: AddonUpdates;
  logger: Pick<Logger, 'addon' | 'security'>;
}

/**
 * Longer than a file name may be, because an aircraft's folderName is its path below the
 * "Aircraft" folder and can span several levels.
 */
const folderName = z.string().min(1).max(500);
const fileName = z.string().min(1).max(255);
const iconPath = z.string().min(1).max(1000);

/**
 * Gives back a function, so that a new INVALID_INPUT result is made for each call; the field tells
 * the caller which argument was meant.
 */
const invalid = (field: string) => () => resultErr({ code: 'INVALID_INPUT', field });

export function registerBrowserOperations(
  registry: Pick<Registrar, 'handle'>,
  deps: BrowserOperationDeps,
): void {
  const { failureReports, openBrowser, getXPlanePath, locks, updates, logger } = deps;
  const reporting = failureReports.reportingRegistry(registry);

  /** Answers for a pilot who has not chosen an X-Plane folder. */
  async function withBrowser<Value>(
    ask: (browser: AddonBrowser) => Promise<AddonResult<Value>>,
  ): Promise<AddonResult<Value>> {
    // Asked on each request and not once at registration, so a folder chosen later counts without
    // registering the channels again.
    const browser = openBrowser();
    return browser ? ask(browser) : resultErr({ code: 'NOT_FOUND', path: NO_XPLANE_FOLDER });
  }

  /** What is gone for good leaves a line in the log. */
  async function logDeletion(
    kind: string,
    name: string,
    deleted: Promise<AddonResult>,
  ): Promise<AddonResult> {
    // The deletion has already been called when this line is written, because its promise comes in
    // as an argument. The line tells of an attempt, not of a success.
    logger.addon.info(`Deleting ${kind}: ${name}`);
    const result = await deleted;
    if (!result.ok) logger.addon.warn(`Failed to delete ${kind} ${name}: ${result.error.code}`);
    return result;
  }

  const toggle =
    (kind: LockedKind) =>
    ([name]: [string]) =>
      withBrowser((browser) => browser.toggleAddon(kind, name));
  // The kind picks the add-ons to work on, while the noun only serves the log: "plugins" is logged
  // as "plugin".
  const remove =
    (kind: LockedKind, noun: string) =>
    ([name]: [string]) =>
      withBrowser((browser) => logDeletion(noun, name, browser.deleteAddon(kind, name)));
  // The browser itself isn't needed here, but going through withBrowser means that nothing can be
  // locked before an X-Plane folder is chosen. The async wrapper turns the synchronous toggle into
  // the promise that withBrowser expects.
  const lock =
    (kind: LockedKind) =>
    ([name]: [string]) =>
      withBrowser(async () => locks.toggle(kind, name));

  const folder = z.tuple([folderName]);
  const script = z.tuple([fileName]);

  // The scan gives a bare list, so it is wrapped in resultOk here. Methods such as toggleAddon and
  // scanLiveries answer with a result of their own and are passed on as they are.
  reporting.handle('addon:browser:scanAircraft', noArguments, () =>
    withBrowser(async (browser) => resultOk(await browser.scanAircraft())),
  );
  reporting.handle(
    'addon:browser:toggleAircraft',
    folder,
    toggle('aircraft'),
    invalid('folderName'),
  );
  reporting.handle(
    'addon:browser:deleteAircraft',
    folder,
    remove('aircraft', 'aircraft'),
    invalid('folderName'),
  );
  reporting.handle('addon:browser:lockAircraft', folder, lock('aircraft'), invalid('folderName'));

  reporting.handle('addon:browser:scanPlugins', noArguments, () =>
    withBrowser(async (browser) => resultOk(await browser.scanPlugins())),
  );
  reporting.handle('addon:browser:togglePlugin', folder, toggle('plugins'), invalid('folderName'));
  reporting.handle(
    'addon:browser:deletePlugin',
    folder,
    remove('plugins', 'plugin'),
    invalid('folderName'),
  );
  reporting.handle('addon:browser:lockPlugin', folder, lock('plugins'), invalid('folderName'));

  reporting.handle(
    'addon:browser:scanLiveries',
    folder,
    ([aircraft]) => withBrowser((browser) => browser.scanLiveries(aircraft)),
    invalid('aircraftFolder'),
  );
  // Either of the two names may be the invalid one, and the answer says "folder" for both.
  registry.handle(
    'addon:browser:deleteLivery',
    z.tuple([folderName, fileName]),
    ([aircraft, livery]) =>
      withBrowser((browser) =>
        logDeletion('livery', `${livery} from ${aircraft}`, browser.deleteLivery(aircraft, livery)),
      ),
    { answerTo: invalid('folder') },
  );

  // Without an X-Plane folder this answers with an empty list, where the scans of aircraft and
  // plugins answer NOT_FOUND.
  reporting.handle('addon:browser:scanLuaScripts', noArguments, async () =>
    resultOk((await openBrowser()?.scanLuaScripts()) ?? []),
  );
  reporting.handle(
    'addon:browser:toggleLuaScript',
    script,
    ([name]) => withBrowser((browser) => browser.toggleLuaScript(name)),
    invalid('fileName'),
  );
  reporting.handle(
    'addon:browser:deleteLuaScript',
    script,
    ([name]) =>
      withBrowser((browser) => logDeletion('Lua script', name, browser.deleteLuaScript(name))),
    invalid('fileName'),
  );

  // The caller sends the add-ons it already has, so no new scan is needed. Without an X-Plane
  // folder no server is asked and the list comes back empty.
  reporting.handle(
    'addon:browser:checkAircraftUpdates',
    z.tuple([z.array(installedAircraftSchema)]),
    async ([aircraft]) => resultOk(getXPlanePath() ? await updates.checkUpdates(aircraft) : []),
    invalid('aircraft'),
  );
  reporting.handle(
    'addon:browser:checkPluginUpdates',
    z.tuple([z.array(installedPluginSchema)]),
    async ([plugins]) => resultOk(getXPlanePath() ? await updates.checkUpdates(plugins) : []),
    invalid('plugins'),
  );
  // Answers with a plain data address or null instead of a result object, so a missing X-Plane
  // folder and an unreadable picture look the same to the caller.
  registry.handle(
    'addon:browser:getAircraftIcon',
    z.tuple([iconPath]),
    ([path]) => {
      const xplanePath = getXPlanePath();
      return xplanePath && readAircraftIcon(xplanePath, path, logger);
    },
    { answer: null },
  );
}
