import { mkdirSync, rmSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { DEFAULT_WEB_API_PORT } from '@common/settings/webApiPort';
import { createConfigStore } from '@core/config/configStore';
import { createTestLogger } from '@core/logging/testLogger';
import { validateXPlanePath } from '@core/navdata/installations/validateXPlanePath';
import { createSampleInstallation } from '../dev/sampleInstallation/createSampleInstallation';
import { startServices } from '../dev/services/startServices';
import { putStandInPlace } from '../dev/simulator/program/standIn';
import { startSimulator } from '../dev/simulator/startSimulator';
import { readInstallation } from '../dev/simulator/world/installation';
import { takeInstanceLock } from '../host/singleInstance';
import { startProgram } from './startProgram';

/**
 * Shows the program at work without X-Plane: on a sample installation, with stand-ins for the
 * simulator and for outside services.
 */
const folder = resolve('build/demo');
const userDataFolder = join(folder, 'user-data');
const env: NodeJS.ProcessEnv = { ...process.env, E2E_USER_DATA_DIR: userDataFolder };

// A second demo hands over to the first, and leaves alone what that stands on.
if (takeInstanceLock(folder)) {
  const xplaneFolder = join(folder, 'X-Plane 12');
  rmSync(xplaneFolder, { recursive: true, force: true });
  createSampleInstallation(xplaneFolder);
  mkdirSync(userDataFolder, { recursive: true });
  createConfigStore({
    folder: userDataFolder,
    logger: createTestLogger(),
    validateXPlanePath,
  }).writeXPlanePath(xplaneFolder);

  // X-Plane runs already, unless the program is to start it.
  putStandInPlace(xplaneFolder);
  if (!process.env.CORVANE_DEMO_COLD) {
    await startSimulator(DEFAULT_WEB_API_PORT, await readInstallation(xplaneFolder)).catch(
      ({ message }: Error) => console.log(`The stand-in simulator did not start: ${message}`),
    );
  }
  env.CORVANE_OUTSIDE_SERVICES = (await startServices()).url;
}
// The aircraft stands there.
if (process.argv.length < 3) process.argv.push('corvane://airport/EKZH');
startProgram(env);
