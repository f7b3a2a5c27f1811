import type { CompanionApp } from '@app/stores/useCompanionAppsStore';
import { showErrorToast } from '@app/ui/showErrorToast';
import type { CompanionLaunchResult } from '@common/sim/companionApps';
import { errorText } from '@common/text/errors';
import { t } from 'i18next';

type FailureCode = Extract<CompanionLaunchResult, { success: false }>['code'];

const FAILURE_TEXTS = {
  FILE_MISSING: 'settings.companionApps.error.fileMissing',
  ACCESS_DENIED: 'settings.companionApps.error.accessDenied',
  CANCELLED: 'settings.companionApps.error.cancelled',
  TIMED_OUT: 'settings.companionApps.error.timedOut',
  SPAWN_FAILED: 'settings.companionApps.error.spawnFailed',
} as const satisfies Record<FailureCode, string>;

/** Starts one of the pilot's programs, and says so when it fails. Answers whether it runs. */
export async function startCompanionApp({
  name,
  exePath,
  args,
  cwd,
}: CompanionApp): Promise<boolean> {
  const result = await companionAppsAPI.launch({ exePath, args, cwd }).catch((error: unknown) => ({
    success: false as const,
    code: 'SPAWN_FAILED' as const,
    error: errorText(error),
  }));
  if (result.success) return true;
  showErrorToast(
    'companion_apps',
    { action: 'launch_companion_app', cause: result.code },
    t('settings.companionApps.spawnError', { name, error: t(FAILURE_TEXTS[result.code]) }),
  );
  return false;
}
