/*
 * Checks that a plan is not downloaded into an X-Plane folder that is missing, and that the answer
 * gives the reason. The preload APIs are stubbed and both stores filled by hand, so the real
 * command runs from the stored plan to its result.
 */
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import type { SimbriefOfp } from '@common/plan/simbriefOfp';
import { afterEach, expect, test, vi } from 'vitest';
import { simbriefCommands } from './simbrief';

afterEach(() => vi.unstubAllGlobals());

test("a plan is not written where X-Plane's drive is away, and the assistant learns why", async () => {
  const downloadFmsFile = vi.fn();
  vi.stubGlobal('simbriefAPI', { downloadFmsFile });
  vi.stubGlobal('appAPI', { isSetupComplete: async () => false });
  vi.stubGlobal('xplaneAPI', {
    getActiveInstallation: async () => ({ path: '/drive/X-Plane 12' }),
  });
  // The folder lies below the active installation's path while setup reports itself incomplete,
  // which together make up the missing drive.
  const target = {
    id: '1',
    label: 'X-Plane',
    formatKey: 'xpn',
    folderPath: '/drive/X-Plane 12/Output',
  };
  const { simbrief } = useSettingsStore.getState();
  useSettingsStore.setState({ simbrief: { ...simbrief, fmsExportTargets: [target] } });
  const plan = {
    origin: { icao_code: 'EKZH' },
    destination: { icao_code: 'ESZN' },
    fms_downloads: {
      directory: 'https://www.simbrief.com/',
      xpn: { name: 'X-Plane', link: 'a.fms' },
    },
  };
  // The cast goes through unknown because the plan holds just the few fields this path needs.
  useFlightPlanStore.setState({ simbriefData: plan as unknown as SimbriefOfp });

  expect(JSON.stringify(await simbriefCommands.send_simbrief_to_fms({}))).toContain(
    "X-Plane isn't where it was",
  );
  expect(downloadFmsFile).not.toHaveBeenCalled();
});
