import type { CompanionApp } from '@app/stores/useCompanionAppsStore';
import { showErrorToast } from '@app/ui/showErrorToast';
import type { CompanionLaunchResult } from '@common/sim/companionApps';
import { errorText } from '@common/text/errors';
import { t } from 'i18next';
import { toast } from 'sonner';

type FailureCode = Extract<CompanionLaunchResult, { success: false }>['code'];

const FAILURE_TEXTS = {
  FILE_MISSING: 'settings.companionApps.error.fileMissing',
  FOLDER_NOT_FOUND: 'settings.companionApps.error.folderNotFound',
  ACCESS_DENIED: 'settings.companionApps.error.accessDenied',
  CANCELLED: 'settings.companionApps.error.cancelled',
  TIMED_OUT: 'settings.companionApps.error.timedOut',
  SPAWN_FAILED: 'settings.companionApps.error.spawnFailed',
} as const satisfies Record<FailureCode, string>;

/** Starts one of the pilot's programs. Answers why it did not start, or null. */
export async function tryCompanionApp({
  id,
  exePath,
  args,
  cwd,
}: CompanionApp): Promise<FailureCode | null> {
  const result = await companionAppsAPI.launch({ exePath, args, cwd }).catch((error: unknown) => ({
    success: false as const,
    code: 'SPAWN_FAILED' as const,
    error: errorText(error),
  }));
  if (!result.success) return result.code;
  forgetFailure(id);
  return null;
}

/** By program, the message of its last failure: a new one lies on top. */
const messages = new Map<string, string | number>();

/** Stays until the pilot has read it: by then X-Plane may fill the screen. */
export function showCompanionFailure({ id, name }: CompanionApp, code: FailureCode): void {
  const isRefused = code === 'ACCESS_DENIED' && appAPI.platform !== 'win32';
  const error = t(isRefused ? 'settings.companionApps.error.notAllowed' : FAILURE_TEXTS[code]);
  forgetFailure(id);
  const message = showErrorToast(
    'companion_apps',
    { action: 'launch_companion_app', cause: code },
    t('settings.companionApps.spawnError', { name, error }),
    { duration: Number.POSITIVE_INFINITY, closeButton: true },
  );
  messages.set(id, message);
}

function forgetFailure(id: CompanionApp['id']): void {
  const message = messages.get(id);
  if (message !== undefined) toast.dismiss(message);
  messages.delete(id);
}

/** Starts one program alone, and tells the pilot when that fails. */
export async function startCompanionApp(app: CompanionApp): Promise<void> {
  const code = await tryCompanionApp(app);
  if (code) showCompanionFailure(app, code);
}
