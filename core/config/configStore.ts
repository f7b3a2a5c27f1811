/*
 * Joins the installation, consent and access settings with a few single ones into one flat object.
 * Each getter and setter goes through the same config file, and a setter hands over only the
 * fields it changes. Validation of a simulator folder is passed in by the caller.
 */
import { join } from 'node:path';
import type { PathValidation } from '@common/xplane/installation';
import type { Logger } from '@core/logging/logger';
import { createAccessSettings } from './accessSettings';
import { createConfigFile } from './configFile';
import { createConsentSettings } from './consents';
import { createInstallationSettings } from './installations';

export type ConfigStore = ReturnType<typeof createConfigStore>;

/** The back end's own settings, kept in the user-data folder and nowhere in memory. */
export function createConfigStore({
  folder,
  logger,
  validateXPlanePath,
}: {
  folder: string;
  logger: Logger;
  validateXPlanePath: (folder: string) => PathValidation;
}) {
  // Shared by all groups, because it remembers the last good reading and whether the file may be
  // overwritten.
  const file = createConfigFile({ folder, logger });
  const { readAppConfig, updateAppConfig } = file;

  return {
    ...file,
    ...createInstallationSettings(file, validateXPlanePath),
    ...createConsentSettings(file),
    ...createAccessSettings(file),

    // On until switched off: a missing file or field counts as yes.
    readFaaChartDownload: (): boolean => readAppConfig()?.faaChartDownload ?? true,
    writeFaaChartDownload: (isOn: boolean): boolean => updateAppConfig({ faaChartDownload: isOn }),

    readSimulationNoticeAcknowledged: (): boolean =>
      readAppConfig()?.simulationNoticeAcknowledged === true,
    writeSimulationNoticeAcknowledged: (): boolean =>
      updateAppConfig({ simulationNoticeAcknowledged: true }),

    // These only build paths; nothing is created or checked here.
    getCifpIndexPath: () => join(folder, 'cifp-procedures.json'),
    getFaaChartsCachePath: () => join(folder, 'faa-charts.json'),
    getFaaCopterProceduresCachePath: () => join(folder, 'faa-copter-procedures.json'),
    getFaaChartPdfDir: () => join(folder, 'faa-chart-pdfs'),
  };
}
