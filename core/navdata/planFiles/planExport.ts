/*
 * Checks an export request, finds the folder its format belongs to and writes the plan there.
 * Requests pass through one task queue, and within a task the order is fixed: validate, get the
 * X-Plane path, resolve the folder, create it, write. Depending on the target's mode the content
 * replaces a file or is added as one route to a list. Refusals and write errors come back as
 * results with a code.
 */
import { appendFile, mkdir, readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import {
  type ExportFormat,
  type ExportTarget,
  getExportTarget,
  isExportFormat,
} from '@common/plan/exportTargets';
import type { ExportPlanResult } from '@common/plan/planFiles';
import { errorText } from '@common/text/errors';
import type { Logger } from '@core/logging/logger';
import { z } from 'zod';
import { createTaskQueue } from '../loading/taskQueue';
import { appendRteLine } from './appendRteLine';
import { resolveExportFolder, type TrainerPlace } from './exportFolders';

interface PlanExportDeps {
  getXPlanePath: () => string | null;
  trainerPlace: () => TrainerPlace;
  logger: Logger;
}

/**
 * Counted in the string's UTF-16 units, not in bytes on disk.
 */
const MAX_CONTENT_LENGTH = 1_000_000;

/**
 * A target with a fixed name accepts that name alone. Otherwise the name is one run of letters,
 * digits, "_" or "-", one dot and a lower-case ending that must fit the target. With the extension
 * ".fms", "KSEA-KPDX.fms" passes and "plans/KSEA.fms" does not, so the later join stays within the
 * folder.
 */
const isFileNameOf = ({ file }: ExportTarget, filename: string) =>
  'name' in file
    ? filename === file.name
    : /^[A-Za-z0-9_-]+\.[a-z]+$/.test(filename) && filename.endsWith(file.extension);

/** Whoever asks can name the file, and no place. */
const exportRequest = z
  .object({
    format: z.custom<ExportFormat>(isExportFormat),
    filename: z.string(),
    content: z.string().min(1).max(MAX_CONTENT_LENGTH),
  })
  .refine(({ format, filename }) => isFileNameOf(getExportTarget(format), filename));

/**
 * The const assertion keeps each code a literal, while satisfies still checks every entry against
 * the result type.
 */
const FAILURES = {
  invalid: { success: false, code: 'invalid', error: 'Invalid flight plan' },
  no_xplane_path: { success: false, code: 'no_xplane_path', error: 'X-Plane path is not set' },
  aircraft_not_found: { success: false, code: 'aircraft_not_found', error: 'Aircraft not found' },
} as const satisfies Record<string, ExportPlanResult>;

/** Writes plans where X-Plane, its aircraft and the GTN trainer look for them. */
export function createPlanExport({ getXPlanePath, trainerPlace, logger }: PlanExportDeps) {
  // Belongs to this one exporter: two exporters made separately would not wait for each other.
  const inTurn = createTaskQueue();

  // Reads the list first because both the free name and the need for a leading line break depend
  // on its present content. The name logged is the one really written, which may differ from the
  // one in the line.
  async function addRoute(path: string, line: string): Promise<void> {
    const { addition, name } = appendRteLine(await readIfThere(path), line);
    await appendFile(path, addition);
    logger.main.info(`Flight plan ${name} appended to ${path}`);
  }

  async function replacePlan(path: string, content: string): Promise<void> {
    await writeFile(path, content);
    logger.main.info(`Flight plan written to ${path}`);
  }

  /** One export after the other, so that none overlooks what another adds to the same file. */
  return (plan: unknown): Promise<ExportPlanResult> =>
    inTurn(async () => {
      // safeParse does not throw; on a failed check data is undefined, which leads to the answer
      // below.
      const { data: request } = exportRequest.safeParse(plan);
      if (!request) return FAILURES.invalid;
      // Asked for inside the task, so a request that had to wait uses the path valid when its turn
      // comes.
      const xplanePath = getXPlanePath();
      if (!xplanePath) return FAILURES.no_xplane_path;
      const target = getExportTarget(request.format);
      const folder = await resolveExportFolder(xplanePath, target, trainerPlace());
      if (!folder) {
        logger.main.warn(`Flight plan export: no aircraft folder for ${request.format}`);
        return FAILURES.aircraft_not_found;
      }

      const path = join(folder, request.filename);
      try {
        // Has to precede the write, which does not create missing folders. With recursive set, a
        // folder that already exists is no error.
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
    // Only a missing file counts as an empty list. Any other failure is thrown on, so that no
    // route is appended without knowing which names are taken.
    if (error instanceof Error && 'code' in error && error.code === 'ENOENT') return '';
    throw error;
  }
}
