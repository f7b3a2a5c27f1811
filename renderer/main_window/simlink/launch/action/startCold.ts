import { rendererLogger } from '@app/logging/rendererLogger';
import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { LAUNCH_ERROR_CODES } from '@common/analytics/valueSets';
import type { FlightInit } from '@common/sim/flightInit';
import type { PortHolder } from '@common/sim/launcher';
import { toError } from '@common/text/errors';
import { t } from 'i18next';
import type { LaunchOutcome } from './launchOutcome';
import { type SpawnFailure, spawnErrorMessage } from './spawnErrorMessage';

/** As long as a slow computer takes. */
const LOADING_MS = 5 * 60_000;
let startedAt = Number.NEGATIVE_INFINITY;
/** Why X-Plane did not start, or ran and did not answer, as the pilot was told. */
let failureMessage: string | null = null;

/** X-Plane answers: whatever said that it doesn't is over. The pilot may have started it. */
export function forgetColdStartFailure(): void {
  const { launchError, setLaunchError } = useLaunchStore.getState();
  if (launchError !== null && launchError === failureMessage) setLaunchError(null);
}

/** Has X-Plane start with the flight. Null where it turns out to run already, and to answer. */
export async function startCold(flight: FlightInit): Promise<LaunchOutcome | null> {
  const mode = 'cold_start';
  // A tablet's own are nothing to the computer, which knows those of its pilot.
  const { customLaunchArgs, launchEnv } = useSettingsStore.getState().launcher;
  const earlierStart = startedAt;
  // Already now, since a launch can be given up while X-Plane begins.
  startedAt = performance.now();
  try {
    const result = await launcherAPI.launch(flight, customLaunchArgs, launchEnv);
    const { airportSource: airport_source } = result;
    if (result.success) {
      return { mode, airport_source, success: true, launch_method: result.method };
    }
    startedAt = earlierStart;
    if (result.code === 'ALREADY_RUNNING' && (await xplaneServiceAPI.isAPIAvailable())) return null;

    rendererLogger.error('X-Plane launch failed', result.error);
    const mayBeLoading = performance.now() - startedAt < LOADING_MS;
    const message = spawnErrorMessage(result, mayBeLoading);
    failureMessage = message;
    return {
      mode,
      airport_source,
      success: false,
      message,
      failure: spawnFailureFacts(result),
    };
  } catch (error) {
    rendererLogger.error('X-Plane launch failed', error);
    return {
      mode,
      airport_source: 'unknown',
      success: false,
      message: toError(error).message || t('launcher.spawnErrorGeneric'),
      failure: { error_code: 'unknown', failure_reason: 'exception' },
    };
  }
}

function spawnFailureFacts(failure: SpawnFailure) {
  const name = failure.code.toLowerCase();
  const error_code = LAUNCH_ERROR_CODES.find((known) => known === name) ?? 'unknown';
  return {
    error_code,
    // Each of these codes is a reason too.
    failure_reason: error_code === 'change_flight_failed' ? 'unknown' : error_code,
    port_holder: failure.code === 'ALREADY_RUNNING' ? holderKind(failure.portHolder) : null,
  } as const;
}

function holderKind(holder: PortHolder | undefined) {
  if (!holder) return 'none';
  return holder.isXPlane ? 'xplane' : 'other';
}
