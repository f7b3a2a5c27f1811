/*
 * Translates the phases and errors of a load into what the loading screen can show. Messages and
 * hints leave here as keys rather than wording; a scenery pack's name is passed through as it is.
 * There is no state, so each result depends on the arguments alone.
 */
import type { LoadingProgress } from '@common/app/loading';
import { errorCodeOf } from '@common/text/errors';
import type { AirportSyncPhase } from '../airports/airportSync';
import type { NavTable } from '../cache/navTables';

const MESSAGES = 'loading.messages';

/** The messages of a navigation table's step, before and after. */
export const TABLE_MESSAGES: Record<NavTable, { loading: string; done: string }> = {
  navaids: { loading: `${MESSAGES}.navaids`, done: `${MESSAGES}.navaidsDone` },
  waypoints: { loading: `${MESSAGES}.waypoints`, done: `${MESSAGES}.waypointsDone` },
  airspaces: { loading: `${MESSAGES}.airspaces`, done: `${MESSAGES}.airspacesDone` },
  airways: { loading: `${MESSAGES}.airways`, done: `${MESSAGES}.airwaysDone` },
};

export function toLoadingProgress(sync: AirportSyncPhase): LoadingProgress {
  // `rest` is spread last so that it can override the defaults, which is how the 'done' phase
  // turns the status into 'complete'.
  const message = (
    key: string,
    phase: LoadingProgress['phase'],
    rest: Partial<LoadingProgress> = {},
  ): LoadingProgress => ({
    step: 'airports',
    status: 'loading',
    messageKey: `${MESSAGES}.${key}`,
    phase,
    ...rest,
  });

  switch (sync.phase) {
    case 'cache-check':
      return message('checking', 'verifying');
    case 'cache-valid':
      return message('upToDate', 'verifying');
    case 'cache-stale':
      // Any reason other than a first launch is shown as changed scenery.
      return message(sync.reason === 'first-launch' ? 'firstLaunch' : 'sceneryChanged', 'loading');
    case 'global': {
      const labelKey = 'loading.details.globalAirports';
      const detail = { current: sync.parsed, total: sync.estimated, labelKey };
      return message('globalAirports', 'loading', { detail });
    }
    case 'custom': {
      // The pack index counts from zero: index 0 of 3 packs is shown as 1 of 3.
      const place = { current: sync.packIndex + 1, total: sync.packCount };
      const detail = { ...place, label: sync.packName };
      return message('customScenery', 'loading', { messageParams: place, detail });
    }
    case 'inserting':
      return message('savingDatabase', 'loading');
    case 'done':
      // When the cache was good, the phase stays 'verifying' as in the checks before it, so the
      // airports never appear to have been loaded.
      return message('airportsDone', sync.fromCache ? 'verifying' : 'loading', {
        status: 'complete',
        count: sync.count,
      });
  }
}

const PERMISSION_HINTS: Partial<Record<NodeJS.Platform, string>> = {
  darwin: 'loading.hints.permissionMac',
  win32: 'loading.hints.permissionWindows',
};

/** The key of a remedy for a file that the system keeps from us. */
export function loadingHint(error: unknown, platform = process.platform): string | undefined {
  const code = errorCodeOf(error);
  if (code === 'EPERM' || code === 'EACCES') {
    // Platforms without an entry of their own, not just Linux, get the Linux hint.
    return PERMISSION_HINTS[platform] ?? 'loading.hints.permissionLinux';
  }
  // Other codes, such as ENOENT, and errors without a code give no hint.
  return code === 'EBUSY' ? 'loading.hints.fileBusy' : undefined;
}
