import { type CompanionApp, useCompanionAppsStore } from '@app/stores/useCompanionAppsStore';
import { showErrorToast } from '@app/ui/showErrorToast';
import { sleep } from '@common/async/withTimeout';
import type { CompanionLaunchResult } from '@common/sim/companionApps';
import { errorText } from '@common/text/errors';
import { t } from 'i18next';
import { toast } from 'sonner';

type FailureCode = Extract<CompanionLaunchResult, { success: false }>['code'];

const FAILURE_TEXTS = {
  FILE_MISSING: 'settings.companionApps.error.fileMissing',
  ACCESS_DENIED: 'settings.companionApps.error.accessDenied',
  CANCELLED: 'settings.companionApps.error.cancelled',
  TIMED_OUT: 'settings.companionApps.error.timedOut',
  SPAWN_FAILED: 'settings.companionApps.error.spawnFailed',
} as const satisfies Record<FailureCode, string>;

/** What the pilot is told of a companion program that did not start. */
const companionFailureText = (code: FailureCode): string => t(FAILURE_TEXTS[code]);

/**
 * Starts the programs that the pilot wants before X-Plane, one after the other, and gives them their
 * time. Answers how many there are; one that fails keeps nobody from flying.
 */
export async function startCompanionApps(): Promise<number> {
  // They run on the computer, for the pilot who sits there.
  if (appAPI.isRemoteClient) return 0;
  const wanted = useCompanionAppsStore.getState().tools.filter(({ autoLaunch }) => autoLaunch);
  const started: CompanionApp[] = [];
  for (const app of wanted) {
    if (await startCompanionApp(app)) started.push(app);
  }
  if (started.length === 0) return 0;

  const names = started.map(({ name }) => name).join(', ');
  toast(t('settings.companionApps.statusPill', { names }));
  const delaySec = Math.max(0, ...started.map((app) => app.delayBeforeXPlaneSec));
  if (delaySec > 0) await sleep(delaySec * 1000);
  return started.length;
}

/** Tells the pilot when it fails. */
async function startCompanionApp({ name, exePath, args, cwd }: CompanionApp): Promise<boolean> {
  const result = await companionAppsAPI.launch({ exePath, args, cwd }).catch((error: unknown) => ({
    success: false as const,
    code: 'SPAWN_FAILED' as const,
    error: errorText(error),
  }));
  if (result.success) return true;
  showErrorToast(
    'companion_apps',
    { action: 'launch_companion_app', cause: result.code },
    t('settings.companionApps.spawnError', { name, error: companionFailureText(result.code) }),
  );
  return false;
}
