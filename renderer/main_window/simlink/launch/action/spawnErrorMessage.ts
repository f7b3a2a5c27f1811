import type { LaunchResult, UnreachableXPlane } from '@common/sim/launcher';
import { t } from 'i18next';

export type SpawnFailure = Extract<LaunchResult, { success: false }>;

/**
 * Why X-Plane did not start, and what the pilot can do about it. One that was started from here a
 * moment ago may still be loading: it takes its port late.
 */
export function spawnErrorMessage(failure: SpawnFailure, mayBeLoading: boolean): string {
  const { error } = failure;
  switch (failure.code) {
    case 'ALREADY_RUNNING':
      if (failure.isTooOld) return t('launcher.spawnErrorXPlaneTooOld');
      return mayBeLoading && !failure.portHolder && !failure.isPortNew
        ? t('launcher.spawnErrorStarting')
        : unreachableMessage(failure);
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
function unreachableMessage({ port, isPortNew, portHolder }: UnreachableXPlane): string {
  if (portHolder?.isXPlane) return t('launcher.spawnErrorApiHeldByXPlane', { port });
  if (portHolder) return t('launcher.spawnErrorApiHeldBy', { port, name: portHolder.name });
  if (isPortNew) return t('settings.launcher.webApiPortRestart', { port });
  // The pilot may have started it a moment ago.
  return `${t('launcher.spawnErrorMaybeLoading')} ${t('launcher.spawnErrorApiUnreachable', { port })}`;
}
