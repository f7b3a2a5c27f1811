import type { LaunchResult, WeatherPreset } from '@common/sim/launcher';
import type { ScannedAircraft } from '@common/sim/scannedAircraft';

/** Knows the aircraft of one X-Plane folder, and starts X-Plane from there. */
interface XPlaneLauncher {
  /** Looks through the folder anew. */
  scanAircraft(): Promise<ScannedAircraft[]>;
  /** Answers from the last scan where there was one. */
  getAircraft(): Promise<ScannedAircraft[]>;
  launch(
    flight: unknown,
    extraArgs: string[],
    environment: Record<string, string>,
  ): Promise<LaunchResult>;
}

/** What the program needs to start X-Plane itself. */
export interface LauncherServices {
  getLauncher(xplaneFolder: string): XPlaneLauncher;
  weatherPresets: WeatherPreset[];
}

/** The launcher of a program that can not start X-Plane itself, only change its flight. */
export const missingLauncher: LauncherServices = {
  getLauncher: () => ({
    scanAircraft: async () => [],
    getAircraft: async () => [],
    launch: async () => ({
      success: false,
      code: 'SPAWN_FAILED',
      error: 'Corvane can not start X-Plane yet. Start it yourself, then try again.',
    }),
  }),
  weatherPresets: [],
};
