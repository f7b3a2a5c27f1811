import { appendFile, mkdir, readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { ShapeOf } from '@common/collections/shapeOf';
import {
  type ExportFormat,
  type ExportTarget,
  getExportTarget,
  isExportFormat,
} from '@common/plan/exportTargets';
import type { ExportPlanRequest, ExportPlanResult } from '@common/plan/planFiles';
import { errorCodeOf, errorText } from '@common/text/errors';
import { isFolder } from '@core/files/pathChecks';
import { replaceFile } from '@core/files/replaceFile';
import type { Logger } from '@core/logging/logger';
import type { XPlaneDataManager } from '@core/navdata/dataManager';
import { createTaskQueue } from '@core/navdata/loading/taskQueue';
import type { App } from 'electron';
import { z } from 'zod';
import { resolveExportFolder } from './exportFolders';

interface PlanExportDeps {
  dataManager: Pick<XPlaneDataManager, 'getXPlanePath'>;
  electron: { app: Pick<App, 'getPath'> };
  platform: NodeJS.Platform;
  logger: Logger;
}

const MAX_CONTENT_LENGTH = 1_000_000;
const LAST_ROUTE_NUMBER = 98;

const isFileNameOf = ({ file }: ExportTarget, filename: string) =>
  'name' in file
    ? filename === file.name
    : /^[A-Za-z0-9_-]+\.[a-z]+$/.test(filename) && filename.endsWith(file.extension);

/** Whoever asks can name the file, and no place. */
export const exportRequestSchema = z
  .object({
    format: z.custom<ExportFormat>(isExportFormat),
    filename: z.string(),
    content: z.string().min(1).max(MAX_CONTENT_LENGTH),
  } satisfies ShapeOf<ExportPlanRequest>)
  .refine(({ format, filename }) => isFileNameOf(getExportTarget(format), filename));

export const INVALID_EXPORT: ExportPlanResult = {
  success: false,
  code: 'invalid',
  error: 'Invalid flight plan',
};

const FAILURES = {
  no_xplane_path: { success: false, code: 'no_xplane_path', error: 'X-Plane path is not set' },
  aircraft_not_found: { success: false, code: 'aircraft_not_found', error: 'Aircraft not found' },
} as const satisfies Record<string, ExportPlanResult>;

export type PlanExport = ReturnType<typeof createPlanExport>;

/** Writes plans where X-Plane, its aircraft and the GTN trainer look for them. */
export function createPlanExport({ dataManager, electron, platform, logger }: PlanExportDeps) {
  const inTurn = createTaskQueue();

  async function addRoute(path: string, line: string): Promise<void> {
    const { addition, name } = appendRteLine(await readIfThere(path), line);
    await appendFile(path, addition);
    logger.main.info(`Flight plan ${name} appended to ${path}`);
  }

  async function replacePlan(path: string, content: string): Promise<void> {
    await replaceFile(path, content);
    logger.main.info(`Flight plan written to ${path}`);
  }

  /** One export after the other, so that none overlooks what another adds to the same file. */
  return (request: ExportPlanRequest): Promise<ExportPlanResult> =>
    inTurn(async () => {
      const xplanePath = dataManager.getXPlanePath();
      if (!xplanePath) return FAILURES.no_xplane_path;
      const target = getExportTarget(request.format);
      // A plan saved while X-Plane's drive is away would lie in a new folder of that name.
      if (target.folder.kind !== 'gtnTrainer' && !(await isFolder(xplanePath))) {
        return {
          success: false,
          code: 'write_failed',
          error: `Path does not exist: ${xplanePath}`,
        };
      }
      const folder = await resolveExportFolder(xplanePath, target, {
        platform,
        documentsFolder: electron.app.getPath('documents'),
        gtnSimData: process.env.GTNSIMDATA,
      });
      if (!folder) {
        logger.main.warn(`Flight plan export: nothing installed for ${request.format}`);
        return FAILURES.aircraft_not_found;
      }

      const path = join(folder, request.filename);
      try {
        await mkdir(folder, { recursive: true });
        await (target.mode === 'append' ? addRoute : replacePlan)(path, request.content);
        return { success: true, path };
      } catch (error) {
        logger.main.warn(`Flight plan write failed for ${path}: ${errorText(error)}`);
        return { success: false, code: 'write_failed', error: errorText(error) };
      }
    });
}

async function readIfThere(path: string): Promise<string> {
  try {
    return await readFile(path, 'utf8');
  } catch (error) {
    if (errorCodeOf(error) === 'ENOENT') return '';
    throw error;
  }
}

/**
 * What to add to an add-on's list of routes so that it holds one more. Its name is changed where
 * the list has another of that name; what the list holds stays as it is.
 */
function appendRteLine(existing: string, line: string): { addition: string; name: string } {
  const taken = new Set(
    existing.split('\n').map((row) => row.trim().toUpperCase().split(/\s+/)[1]),
  );
  const [, wanted = '', ...route] = line.trim().split(/\s+/);
  const name = freeName(wanted.toUpperCase(), taken);
  const lineBreak = existing === '' || existing.endsWith('\n') ? '' : '\n';
  return { addition: `${lineBreak}${['RTE', name, ...route].join(' ')}\n`, name };
}

/** "KJFKEGLL", then "KJFKEG01" to "KJFKEG98"; the last is used even when it is taken. */
function freeName(wanted: string, taken: ReadonlySet<string | undefined>): string {
  let name = wanted;
  for (let number = 1; taken.has(name) && number <= LAST_ROUTE_NUMBER; number += 1) {
    name = wanted.slice(0, 6) + String(number).padStart(2, '0');
  }
  return name;
}
