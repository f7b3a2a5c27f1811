import type { LaunchResult } from '@common/sim/launcher';
import type { ScannedAircraft } from '@common/sim/scannedAircraft';
import type { AcfMemory } from './aircraft/acfMemory';
import { scanAircraftFolder } from './aircraft/scanAircraftFolder';
import { type ColdStartDeps, startCold } from './coldStart';

/** Knows the aircraft of one X-Plane folder, and starts X-Plane from there. */
interface XPlaneLauncher {
  /** Looks through the folder anew. */
  scanAircraft(): Promise<ScannedAircraft[]>;
  /** Answers from the last scan where there was one. */
  getAircraft(): Promise<ScannedAircraft[]>;
  /** The flight may be anything: it is checked here. Never throws. */
  launch(
    flight: unknown,
    extraArgs: string[],
    environment: Record<string, string>,
    signal?: AbortSignal,
  ): Promise<LaunchResult>;
}

export type GetLauncher = (xplaneFolder: string) => XPlaneLauncher;

interface LauncherDeps extends ColdStartDeps {
  acfMemory: AcfMemory;
}

/** Keeps the launcher of the folder that was asked for last. */
export function createLaunchers(deps: LauncherDeps): GetLauncher {
  let latest: { folder: string; launcher: XPlaneLauncher } | null = null;
  return (folder) => {
    if (latest?.folder !== folder) latest = { folder, launcher: createLauncher(folder, deps) };
    return latest.launcher;
  };
}

function createLauncher(folder: string, deps: LauncherDeps): XPlaneLauncher {
  let aircraft: ScannedAircraft[] | null = null;

  async function scanAircraft(): Promise<ScannedAircraft[]> {
    aircraft = await scanAircraftFolder(folder, deps.logger, deps.acfMemory);
    deps.logger.launcher.info(`Scanned ${aircraft.length} aircraft`);
    return aircraft;
  }

  return {
    scanAircraft,
    getAircraft: async () => aircraft ?? scanAircraft(),
    launch: (flight, extraArgs, environment, signal) =>
      startCold(folder, flight, extraArgs, environment, deps, signal),
  };
}
