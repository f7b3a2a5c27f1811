import { rmSync } from 'node:fs';
import { join } from 'node:path';
import { createConfigStore } from '@core/config/configStore';
import { createTestLogger } from '@core/logging/testLogger';
import { validateXPlanePath } from '@core/navdata/installations/validateXPlanePath';
import { createSampleInstallation } from '../../dev/sampleInstallation/createSampleInstallation';
import { createUserDataFolder, startApp } from './startApp';

/** Has the program start with an X-Plane of its own, past the first start's questions; answers its folder. */
export function chooseSampleInstallation(userDataFolder: string): string {
  const xplaneFolder = join(userDataFolder, 'X-Plane 12');
  createSampleInstallation(xplaneFolder);
  const config = createConfigStore({
    folder: userDataFolder,
    logger: createTestLogger(),
    validateXPlanePath,
  });
  config.writeXPlanePath(xplaneFolder);
  return xplaneFolder;
}

export type SampleApp = Awaited<ReturnType<typeof startOnSampleInstallation>>;

/** A program of its own with the sample's airports on the map; its data go when it stops. */
export async function startOnSampleInstallation() {
  const userDataFolder = createUserDataFolder();
  const xplaneFolder = chooseSampleInstallation(userDataFolder);
  const app = await startApp({ userDataFolder });
  await app.page.getByPlaceholder('Search airports').waitFor();
  return {
    ...app,
    xplaneFolder,
    async stop() {
      const exitCode = await app.stop();
      rmSync(userDataFolder, { recursive: true });
      return exitCode;
    },
  };
}
