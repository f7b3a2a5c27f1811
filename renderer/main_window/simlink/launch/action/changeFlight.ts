/*
 * Turns the answer to a flight change into a LaunchOutcome, with a message for the pilot and a
 * failure for the analytics where it went wrong. The request is already on its way when it comes
 * in here; a promise that rejects becomes an outcome too. The signal does not cut the wait short,
 * it only keeps a refusal that comes after giving up out of the error log.
 */
import { rendererLogger } from '@app/logging/rendererLogger';
import { FLIGHT_START_PROBLEMS } from '@common/analytics/valueSets';
import type { FlightChangeResult } from '@common/sim/simActions';
import { toError } from '@common/text/errors';
import { t } from 'i18next';
import type { LaunchOutcome } from './launchOutcome';

type ChangeFailure = Extract<FlightChangeResult, { success: false }>;

/**
 * Named like the event's properties, so that they can go into the objects below in shorthand.
 */
const mode = 'change_flight';
const error_code = 'change_flight_failed';

/** Follows the request for another flight in the running X-Plane to its end, or until it is given up. */
export async function changeFlight(
  request: Promise<FlightChangeResult>,
  signal: AbortSignal,
): Promise<LaunchOutcome> {
  try {
    const result = await request;
    const { airportSource: airport_source, connectionDropped } = result;
    if (result.success) {
      // A success that still carries connectionDropped lost its connection on the way and got
      // through all the same.
      const connection_recovered = connectionDropped !== undefined;
      return { mode, airport_source, success: true, connection_recovered };
    }
    // An X-Plane that is gone is no error yet, since the launch then goes on by starting it.
    if (!result.isGone && !signal.aborted) {
      rendererLogger.error('X-Plane refused the flight change', result.error);
    }
    return {
      mode,
      airport_source,
      success: false,
      message: refusalMessage(result),
      isGone: result.isGone,
      failure: {
        error_code,
        failure_reason: result.reason,
        xplane_error_code: problemOf(result),
        http_status: result.httpStatus,
      },
    };
  } catch (error) {
    rendererLogger.error('X-Plane flight change failed', error);
    // Without a result the source of the airport is not known either.
    return {
      mode,
      airport_source: 'unknown',
      success: false,
      message: toError(error).message || 'Failed to change flight',
      failure: { error_code, failure_reason: 'exception' },
    };
  }
}

function refusalMessage({ reason, code, error, connectionDropped }: ChangeFailure): string {
  // With a code or one of these reasons the flight itself was turned down. What remains is told as
  // a lost connection, with the most specific cause there is.
  if (code || reason === 'invalid_payload' || reason === 'http_error') {
    return t('launcher.changeFlightRejected', { message: error });
  }
  const cause = connectionDropped || error || t('launcher.spawnErrorGeneric');
  return t('launcher.changeFlightConnectionLost', { reason: cause });
}

function problemOf({ reason, code }: ChangeFailure) {
  // Null means that X-Plane did not refuse. A code from the list, like missing_runway, goes
  // through as it is, and one that is not listed becomes "other".
  if (reason !== 'xplane_rejected') return null;
  return FLIGHT_START_PROBLEMS.find((problem) => problem === code) ?? 'other';
}
