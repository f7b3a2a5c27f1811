import type { ShapeOf } from '@common/collections/shapeOf';
import type { FileReading, PlanFile, PlanFileError } from '@common/plan/planFiles';
import { parseJson } from '@common/text/parseJson';
import type { Registrar } from '@core/bridge/registry';
import type { Logger } from '@core/logging/logger';
import type { XPlaneDataManager } from '@core/navdata/dataManager';
import { z } from 'zod';
import type { PerformanceFiles } from './files/performanceFiles';
import { exportRequestSchema, INVALID_EXPORT, type PlanExport } from './files/planExport';
import type { PlanReader } from './files/planReader';
import { writeTaxiRoute } from './files/writeTaxiRoute';

interface PlanFileOperationDeps {
  planReader: PlanReader;
  exportPlan: PlanExport;
  performanceFiles: PerformanceFiles;
  dataManager: Pick<XPlaneDataManager, 'getXPlanePath'>;
  logger: Logger;
}

const oneText = z.tuple([z.string()]);
const profile = z.object({
  fileName: z.string(),
  content: z.string().max(1_048_576),
} satisfies ShapeOf<PlanFile>);

/** Far more than the longest taxi route takes. */
const taxiRoute = z
  .string()
  .max(1_048_576)
  .refine((text) => parseJson(text) !== undefined);

const refusal = (error: PlanFileError): { answer: FileReading } => ({
  answer: { content: null, fileName: null, error },
});

/** The files that plans, aircraft performance and taxi routes are kept in. */
export function registerPlanFileOperations(
  { handle }: Registrar,
  { planReader, exportPlan, performanceFiles, dataManager, logger }: PlanFileOperationDeps,
): void {
  handle('flightplan:openFile', planReader.openFile);
  handle(
    'flightplan:readFile',
    oneText,
    ([path]) => planReader.readFile(path),
    refusal('not_allowed'),
  );
  handle(
    'flightplan:fetchRemote',
    oneText,
    ([url]) => planReader.fetchRemote(url),
    refusal('invalid_url'),
  );
  handle('flightplan:exportPlan', z.tuple([exportRequestSchema]), ([plan]) => exportPlan(plan), {
    answer: INVALID_EXPORT,
  });

  handle('performance:openFile', performanceFiles.openPerformanceFile);
  handle(
    'performance:saveFile',
    z.tuple([profile]),
    ([file]) => performanceFiles.savePerformanceFile(file),
    { answer: null },
  );

  handle('taxi:writeRoute', z.tuple([taxiRoute]), ([document]) =>
    writeTaxiRoute(dataManager.getXPlanePath(), document, logger),
  );
}
