import { useSettingsStore } from '@app/stores/useSettingsStore';
import type { LaunchResult, PortHolder } from '@common/sim/launcher';
import { t } from 'i18next';

export type SpawnFailure = Extract<LaunchResult, { success: false }>;

/**
 * Why X-Plane did not start, and what the pilot can do about it. One that was started from here a
 * moment ago may still be loading: it takes its port late.
 */
export function spawnErrorMessage(
  { code, error, portHolder }: SpawnFailure,
  mayBeLoading: boolean,
): string {
  switch (code) {
    case 'ALREADY_RUNNING':
      if (mayBeLoading && !portHolder) return t('launcher.spawnErrorStarting');
      return unreachableMessage(portHolder);
    case 'PATH_NOT_CONFIGURED':
      return t('launcher.spawnErrorPathNotConfigured');
    case 'INVALID_CONFIG':
      return error || t('launcher.spawnErrorInvalidConfig');
    case 'EXE_NOT_FOUND':
      return t('launcher.spawnErrorMissing');
    case 'NEEDS_ADMIN':
      return t('launcher.spawnErrorNeedsAdmin');
    case 'ACCESS_BLOCKED':
      return t(
        ['darwin', 'linux'].includes(appAPI.platform)
          ? 'launcher.spawnErrorNotAllowed'
          : 'launcher.spawnErrorAccessBlocked',
      );
    default:
      return error || t('launcher.spawnErrorGeneric');
  }
}

/** X-Plane takes its port once, as it starts. */
function unreachableMessage(holder: PortHolder | undefined): string {
  const port = useSettingsStore.getState().launcher.webApiPort;
  if (!holder) return t('launcher.spawnErrorApiUnreachable', { port });
  if (holder.isXPlane) return t('launcher.spawnErrorApiHeldByXPlane', { port });
  return t('launcher.spawnErrorApiHeldBy', { port, name: holder.name });
}
