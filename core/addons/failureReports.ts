import { existsSync } from 'node:fs';
import type { AddonResult } from '@common/addons/addonResult';
import type { InstallTask, InstallTaskResult } from '@common/addons/installTask';
import type { RequestName } from '@common/bridge/table';
import { isPlainObject } from '@common/collections/isPlainObject';
import { scrubUserPaths } from '@common/crashReports/scrubUserPaths';
import { fileBaseName } from '@common/text/fileBaseName';
import type { AnswerOf, ArgumentsSchema, Handler, Registrar } from '@core/bridge/registry';
import type { CrashReporter } from '@core/logging/crashReporter';
import type { Logger } from '@core/logging/logger';
import { isProgramFilesPath, resultErr } from './results';

/** Failures that come from the pilot's files and machine, not from the program. */
const EXPECTED_ADDON_CODES = new Set([
  'NOT_ARCHIVE',
  'SOURCE_NOT_FOUND',
  'UNSUPPORTED_FORMAT',
  'PASSWORD_REQUIRED',
  'INVALID_PASSWORD',
  'MISSING_VOLUME',
  'SIZE_EXCEEDED',
  'SUSPICIOUS_RATIO',
  'DISK_SPACE',
  'LOCKED',
  'HOLDS_AIRCRAFT',
  'TARGET_AWAY',
  'XPLANE_AWAY',
  'ENOSPC',
  'NOT_FOUND',
  'INVALID_INPUT',
  'PATH_TRAVERSAL',
  'INI_NOT_FOUND',
  'FILE_IN_USE',
  'EBUSY',
]);
/** Logged, but never sent. */
const UNREPORTED_ADDON_CODES = new Set(['NOT_ARCHIVE']);
const BYTES_PER_MB = 1024 ** 2;

/** The operations that answer with the result of a change or question. */
type AddonRequest = {
  [Name in RequestName]: AnswerOf<Name> extends AddonResult<unknown> ? Name : never;
}[RequestName];

interface AddonFailure {
  /** Such as "scenery.toggle". */
  action: string;
  code: string;
  reason?: string | undefined;
  /** Of an add-on that could not be installed. */
  task?: InstallTask | undefined;
}

export interface FailureReportDeps {
  crashReporter: Pick<CrashReporter, 'captureMessage'>;
  logger: Pick<Logger, 'addon'>;
  platform: NodeJS.Platform;
  appVersion: string;
  dataManager: { getXPlanePath: () => string | null };
}

export type FailureReports = ReturnType<typeof createFailureReports>;

/** Tells the log, and the crash reports where the pilot allows them, of add-on operations that failed. */
export function createFailureReports(deps: FailureReportDeps) {
  const { crashReporter, logger, platform, appVersion, dataManager } = deps;

  function report({ action, code, reason: fullReason, task }: AddonFailure): void {
    const reason = fullReason && scrubUserPaths(fullReason);
    const location = classifyInstallLocation(dataManager.getXPlanePath(), platform);
    const isProtected =
      /\b(EPERM|EACCES)\b/.test(`${code} ${reason ?? ''}`) &&
      (location === 'program-files' || location === 'applications');

    const kind = task ? ` (${task.addonType}, ${task.archiveFormat})` : '';
    const message = `Add-on ${action} failed: ${code}${kind}`;
    logger.addon.warn(reason ? `${message}: ${reason}` : message);
    if (UNREPORTED_ADDON_CODES.has(code)) return;

    crashReporter.captureMessage(message, addonFailureLevel(code, isProtected), {
      fingerprint: ['addon-failure', action, code],
      tags: {
        addon_action: action,
        addon_error_code: code,
        protected_folder: String(isProtected),
        ...(task && { addon_type: task.addonType, archive_format: task.archiveFormat }),
      },
      contexts: {
        addon_failure: {
          action,
          code,
          reason,
          ...(task && describeTask(task)),
          protected_folder: isProtected,
          xplane_folder_kind: location,
          platform,
          app_version: appVersion,
        },
      },
    });
  }

  /** Reports an operation's answer if it is a failure, and hands it on as it is. */
  function reportAnswer<Answer>(operation: string, answer: Answer): Answer {
    const error = isPlainObject(answer) && answer.ok === false ? answer.error : null;
    if (!isPlainObject(error) || typeof error.code !== 'string') return answer;
    const reason = [error.reason, error.message].find((text) => typeof text === 'string');
    report({ action: actionOf(operation), code: error.code, reason });
    return answer;
  }

  /**
   * Its drive can be gone: what is written then would lie in a new folder of that name. Found without
   * a wait, in which one change could overtake another.
   */
  function findXPlaneAway(): AddonResult<never> | null {
    const path = dataManager.getXPlanePath();
    return path === null || existsSync(path) ? null : resultErr({ code: 'XPLANE_AWAY', path });
  }

  return {
    report,

    /**
     * For operations in the X-Plane folder, which fail while that is away. Failed answers are
     * reported, those to wrong arguments too.
     */
    reportingRegistry(registry: Pick<Registrar, 'handle'>) {
      return {
        handle<Name extends AddonRequest>(
          name: Name,
          schema: ArgumentsSchema<Name>,
          handler: Handler<Name>,
          /** Answers arguments that don't fit the schema. Without it the question fails. */
          refuse?: (args: unknown[]) => AnswerOf<Name>,
        ): void {
          registry.handle<Name>(
            name,
            schema,
            async (args, context) => {
              // A failure fits every answer here, which is more than can be told of a name yet unknown.
              const away = findXPlaneAway() as AnswerOf<Name> | null;
              return reportAnswer(name, away ?? (await handler(args, context)));
            },
            refuse && { answerTo: (args) => reportAnswer(name, refuse(args)) },
          );
        },
      };
    },

    reportFailedTasks(tasks: readonly InstallTask[], results: readonly InstallTaskResult[]): void {
      for (const result of results) {
        if (result.success) continue;
        const task = tasks.find(({ id }) => id === result.taskId);
        const code = result.errorCode || 'INSTALL_FAILED';
        report({ action: 'installer.install', code, reason: result.error, task });
      }
    },
  };
}

/** "scenery.toggle" for addon:scenery:toggle. */
const actionOf = (operation: string) => operation.replace(/^addon:/, '').replace(':', '.');

const addonFailureLevel = (code: string, isProtected: boolean) =>
  isProtected || EXPECTED_ADDON_CODES.has(code) ? 'warning' : 'error';

function describeTask(task: InstallTask) {
  return {
    addon_type: task.addonType,
    archive_format: task.archiveFormat,
    archive_name: fileBaseName(task.sourcePath),
    size_mb: Math.round(task.estimatedSize / BYTES_PER_MB),
    install_mode: task.installMode,
    conflict_exists: task.conflictExists,
  };
}

const WINDOWS_LOCATIONS = [
  [/^[a-z]:\\users\\/i, 'home'],
  [/^c:\\/i, 'system-drive'],
  [/^[a-z]:/i, 'other-drive'],
] as const;
const OTHER_LOCATIONS = [
  [/^\/Applications\//, 'applications'],
  [/^\/(Users|home)\//, 'home'],
  [/^\/(Volumes|mnt|media)\//, 'other-drive'],
] as const;

/** The kind of place that X-Plane is installed in, for reports that must not name the place itself. */
export function classifyInstallLocation(xplanePath: string | null, platform: NodeJS.Platform) {
  if (!xplanePath) return 'unknown';
  const isWindows = platform === 'win32';
  const path = isWindows ? xplanePath.replaceAll('/', '\\') : xplanePath;
  if (isWindows && isProgramFilesPath(path)) return 'program-files';
  const locations = isWindows ? WINDOWS_LOCATIONS : OTHER_LOCATIONS;
  return locations.find(([pattern]) => pattern.test(path))?.[1] ?? 'other';
}
