/*
 * Registers what callers can ask of the launcher: list the aircraft, start X-Plane, give the start
 * up and fetch an aircraft's picture. X-Plane's folder is asked for at each call that needs it, so
 * a changed setting counts at once. Failed listings are answered with values and not thrown. The
 * only state kept here is the start options set on this computer, which replace whatever a remote
 * caller sends with a launch.
 */
import { existsSync } from 'node:fs';
import type { ShapeOf } from '@common/collections/shapeOf';
import { ENV_VAR_NAME, type LaunchEnvVar } from '@common/sim/launcher';
import type { AircraftScanResult } from '@common/sim/scannedAircraft';
import { errorText } from '@common/text/errors';
import { filledText } from '@core/bridge/checks';
import type { Registrar } from '@core/bridge/registry';
import type { Logger } from '@core/logging/logger';
import type { XPlaneDataManager } from '@core/navdata/dataManager';
import { z } from 'zod';
import { readAircraftImage } from './aircraftImage';
import type { Launches } from './launches';
import type { LaunchesUnderWay } from './launchesUnderWay';
import { WEATHER_PRESETS } from './weatherPresets';
import type { GetLauncher } from './xplaneLauncher';

interface LauncherOperationDeps {
  getLauncher: GetLauncher;
  launches: Pick<Launches, 'coldStart'>;
  launchesUnderWay: LaunchesUnderWay;
  dataManager: Pick<XPlaneDataManager, 'getXPlanePath'>;
  logger: Logger;
}

/**
 * The name is trimmed before it is tested, so " LANG " passes and arrives as "LANG".
 */
const variable = z.object({
  name: z.string().trim().regex(ENV_VAR_NAME),
  value: z.string(),
} satisfies ShapeOf<LaunchEnvVar>);

/** What the pilot typed into the settings: the entries that are none are left out. */
const fittingOf = <Entry>(schema: z.ZodType<Entry>) =>
  z
    .array(z.unknown())
    .catch([])
    .transform((entries) =>
      entries.flatMap((entry) => {
        // Entries are checked one by one, so a bad one costs only itself: ['--no_sprites', 7]
        // becomes ['--no_sprites']. Something that is no list at all becomes an empty one.
        const { success, data } = schema.safeParse(entry);
        return success ? [data] : [];
      }),
    );

/**
 * Shared by setStartOptions and launch, so both take arguments first and environment second, the
 * order in which coldStart receives them.
 */
const startOptions = [fittingOf(z.string()), fittingOf(variable)] as const;

/** The installed aircraft, and X-Plane's start with one of them. */
export function registerLauncherOperations(
  { handle, on }: Registrar,
  { getLauncher, launches, launchesUnderWay, dataManager, logger }: LauncherOperationDeps,
): void {
  /** As the pilot has set them on this computer: they can run code here, and tablets send none. */
  let ownOptions: [extraArgs: string[], environment: LaunchEnvVar[]] = [[], []];

  handle('launcher:scanAircraft', async (): Promise<AircraftScanResult> => {
    const folder = dataManager.getXPlanePath();
    if (!folder) {
      const error = 'X-Plane path not configured';
      return { success: false, code: 'PATH_NOT_CONFIGURED', error, aircraft: [] };
    }
    // The path can be set while its folder is gone, for instance on a drive that is unplugged;
    // this tells that apart from a scan that fails.
    if (!existsSync(folder)) {
      logger.launcher.warn(`X-Plane folder not found: ${folder}`);
      return {
        success: false,
        code: 'FOLDER_MISSING',
        error: `No folder at ${folder}`,
        aircraft: [],
      };
    }
    try {
      // The await has to stay inside the try, or a rejected scan would pass the catch by.
      return { success: true, aircraft: await getLauncher(folder).scanAircraft() };
    } catch (error) {
      logger.launcher.error('Failed to scan aircraft', error);
      return { success: false, code: 'SCAN_FAILED', error: errorText(error), aircraft: [] };
    }
  });
  // Answers with a bare list, so a missing path and a failed scan both look like no aircraft;
  // scanAircraft is the one that gives the reason.
  handle('launcher:getAircraft', async () => {
    const folder = dataManager.getXPlanePath();
    if (!folder) return [];
    try {
      return await getLauncher(folder).getAircraft();
    } catch (error) {
      logger.launcher.error('Failed to get aircraft', error);
      return [];
    }
  });
  handle('launcher:getWeatherPresets', () => WEATHER_PRESETS);
  handle('launcher:setStartOptions', z.tuple([...startOptions]), (options) => {
    // Replaces both lists whole; nothing of the earlier options is kept.
    ownOptions = options;
  });
  // The flight goes on unchecked, as unknown. The launch is tied to its sender, whose signal
  // coldStart gets last.
  handle(
    'launcher:launch',
    z.tuple([z.unknown(), ...startOptions]),
    ([flight, ...options], { sender, remote }) =>
      launchesUnderWay.follow(sender, (signal) =>
        launches.coldStart(flight, ...(remote ? ownOptions : options), signal),
      ),
  );
  // Finds launches by the sender, so a tablet can not end one begun at the computer.
  on('launcher:giveUp', (_args, { sender }) => launchesUnderWay.giveUp(sender));
  handle(
    'launcher:getAircraftImage',
    z.tuple([filledText]),
    ([path]) => {
      const folder = dataManager.getXPlanePath();
      return folder ? readAircraftImage(folder, path, logger) : null;
    },
    { answer: null },
  );
}
