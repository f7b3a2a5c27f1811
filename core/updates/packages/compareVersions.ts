import { isNewerVersion } from '@common/app/isNewerVersion';

/**
 * Below zero when `a` came before `b`. Unlike `isNewerVersion` this tells the betas of one release
 * apart, so that who runs the first is offered the second.
 */
export function compareVersions(a: string, b: string): number {
  if (isNewerVersion(a, b)) return -1;
  if (isNewerVersion(b, a)) return 1;
  return preReleaseOf(a).localeCompare(preReleaseOf(b), 'en', { numeric: true });
}

const preReleaseOf = (version: string) => version.replace(/^[^-]*/, '');
