import { join } from 'node:path';
import { createConfigStore } from '@core/config/configStore';
import { createTestLogger } from '@core/logging/testLogger';
import { validateXPlanePath } from '@core/navdata/installations/validateXPlanePath';
import { createSampleInstallation } from '../../dev/sampleInstallation/createSampleInstallation';

/** Has the program start with an X-Plane of its own, past the first start's questions. */
export function chooseSampleInstallation(userDataFolder: string): void {
  const xplaneFolder = join(userDataFolder, 'X-Plane 12');
  createSampleInstallation(xplaneFolder);
  const config = createConfigStore({
    folder: userDataFolder,
    logger: createTestLogger(),
    validateXPlanePath,
  });
  config.writeXPlanePath(xplaneFolder);
}
