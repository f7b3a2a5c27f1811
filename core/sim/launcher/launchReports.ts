/*
 * Turns a try to begin a flight that failed into a log warning, a count of X-Plane's rejections
 * and, for some failures, a crash report. The context of a try is gathered first and travels with
 * the flight in a LaunchAttempt; reportLaunchFailure then logs, counts and reports in that order.
 * The flight itself is unchecked, so its airport and start are read through outlineFlight alone.
 * The functions share one set of failures already sent, which lives as long as the object that
 * createLaunchReports returns.
 */
import type { AirportScenerySource } from '@common/airports/airport';
import { FLIGHT_START_PROBLEMS } from '@common/analytics/valueSets';
import { scrubUserPaths } from '@common/crashReports/scrubUserPaths';
import type { LaunchErrorCode } from '@common/sim/launcher';
import type { FlightStartFailure } from '@common/sim/simActions';
import type { AppAnalytics } from '@core/analytics/appAnalytics';
import type { CrashReporter } from '@core/logging/crashReporter';
import type { Logger } from '@core/logging/logger';
import type { XPlaneDataManager } from '@core/navdata/dataManager';
import { outlineFlight } from './flightOutline';

/** Why a try to begin a flight failed. */
interface LaunchFailureDetails {
  mode: 'cold_start' | 'change_flight';
  /**
   * The codes of a cold start are written in upper case elsewhere; in lower case they share one
   * vocabulary with the reasons of a flight change.
   */
  reason: Lowercase<LaunchErrorCode> | FlightStartFailure;
  message: string;

  /** X-Plane's own code, where it rejected the flight. */
  xplaneCode?: string;
  httpStatus?: number;
  connectionDropped?: string;
  /**
   * An Error given here is captured itself, with its own stack; anything else is replaced by a
   * LaunchFailure that bears the title.
   */
  cause?: unknown;

  /** Who listens on the port of X-Plane's web API, where X-Plane ran already. */
  portHolder?: 'xplane' | 'other' | 'none';
}

/** What surrounded the try. */
export interface LaunchReportContext {
  /**
   * Null where the version could not be read; xplaneSteam is then false, which does not mean that
   * Steam was ruled out.
   */
  xplaneVersion: string | null;
  xplaneSteam: boolean;
  appVersion: string;
  platform: NodeJS.Platform;
  /** Where the program's own data of the start airport come from. */
  airport: AirportScenerySource;
  /** How many custom packs hold the airport, and which of them X-Plane takes. */
  xplanePacks?: { winner: string | null; count: number };
}

/** One try to begin a flight, which may be anything: nobody has checked it yet. */
export interface LaunchAttempt {
  /** Names the try in the log and in reports. */
  id: string;
  flight: unknown;
  context: LaunchReportContext;
}

export interface LaunchReportDeps {
  dataManager: Pick<XPlaneDataManager, 'getXPlaneVersion' | 'getAirportScenerySource'>;
  analytics: Pick<AppAnalytics, 'track'>;
  crashReporter: Pick<CrashReporter, 'captureException'>;
  logger: Pick<Logger, 'launcher'>;
  appVersion: string;
  platform: NodeJS.Platform;
}

/**
 * The cut is made once, before logging, so the log and the report hold the same stretch of the
 * message.
 */
const MAX_MESSAGE_LENGTH = 500;
/**
 * A ceiling for the count sent to analytics: 1500 packs are sent as 1000. The crash report carries
 * the count as it is.
 */
const MAX_PACKS = 1000;

/** Tells the log of each flight that did not begin, and the crash reports where we may be to blame. */
export function createLaunchReports(deps: LaunchReportDeps) {
  const { dataManager, analytics, crashReporter, logger, appVersion, platform } = deps;
  /** Each failure is sent once in a run of the program. */
  const reported = new Set<string>();

  // A version that can not be read must not cost the whole context, so a throw becomes null and a
  // line in the log.
  function readXPlaneVersion() {
    try {
      return dataManager.getXPlaneVersion();
    } catch (error) {
      logger.launcher.warn('Could not read the X-Plane version for a launch report', error);
      return null;
    }
  }

  // Runs for each rejection, also for one whose crash report was sent before, so the counts show
  // how often it happens. Without xplanePacks the number of packs is sent as 0 and the match as
  // 'unknown'.
  function trackRejection({ flight, context }: LaunchAttempt, xplaneCode?: string): void {
    const { airport, startType } = outlineFlight(flight);
    analytics.track('flight_rejected', {
      error_code: flightProblemCode(xplaneCode),
      airport,
      start_type: startType,
      airport_source: context.airport.source,
      airport_packs: Math.min(context.xplanePacks?.count ?? 0, MAX_PACKS),
      pack_match: packMatch(context),
    });
  }

  function sendReport({ id, flight, context }: LaunchAttempt, failure: LaunchFailureDetails): void {
    const { mode, reason, message, xplaneCode, httpStatus, cause } = failure;
    const { airport, airportStart } = outlineFlight(flight);
    // X-Plane's own code says more than the status: a rejection with missing_ramp and HTTP 400 is
    // keyed by missing_ramp, and 400 counts only where there is no code.
    const code = xplaneCode ?? httpStatus ?? '';
    // Gives, for example,
    // change_flight|xplane_rejected|missing_ramp|{"airport_id":"EKZH","ramp":"Gate A1"}. The
    // outline keeps the start's further fields, so another gate at the same airport is a new
    // failure, while another aircraft or message is not.
    const key = [mode, reason, code, JSON.stringify(airportStart)].join('|');
    if (reported.has(key)) return;
    reported.add(key);

    const { title, fingerprint } = nameFailure(failure);
    const isRejection = reason === 'xplane_rejected';
    // All LaunchFailures are made on this line, so their stacks tell little apart and the
    // fingerprint does the grouping. A real Error gets none and is left to the crash service's own
    // grouping.
    crashReporter.captureException(cause instanceof Error ? cause : new LaunchFailure(title), {
      ...(!(cause instanceof Error) && { fingerprint }),
      tags: {
        launch_mode: mode,
        launch_reason: reason,
        launch_attempt: id,
        airport_source: context.airport.source,
        pack_match: packMatch(context),
        ...(airport && { airport }),
        ...(isRejection && { xplane_error_code: flightProblemCode(xplaneCode) }),
      },
      contexts: {
        launch_failure: {
          mode,
          reason,
          attempt: id,
          error_message: scrubUserPaths(message),
          xplane_error_code: xplaneCode ?? null,
          http_status: httpStatus ?? null,
          connection_dropped: failure.connectionDropped ?? null,
          port_holder: failure.portHolder ?? null,
          airport_source: context.airport.source,
          scenery_pack: context.airport.pack,
          xplane_scenery_pack: context.xplanePacks?.winner ?? null,
          scenery_packs_with_airport: context.xplanePacks?.count ?? null,
          pack_match: packMatch(context),
          payload: flight ?? null,
          xplane_version: context.xplaneVersion,
          xplane_steam: context.xplaneSteam,
          app_version: context.appVersion,
          platform: context.platform,
        },
      },
    });
  }

  return {
    // Leaves xplanePacks unset; whoever knows the packs adds them before the failure is reported,
    // or packMatch answers 'unknown'. A flight without a readable airport asks for the scenery
    // source of null.
    launchReportContext(flight: unknown): LaunchReportContext {
      const version = readXPlaneVersion();
      return {
        xplaneVersion: version?.raw ?? null,
        xplaneSteam: version?.isSteam ?? false,
        appVersion,
        platform,
        airport: dataManager.getAirportScenerySource(outlineFlight(flight).airport),
      };
    },

    /** Never throws. */
    reportLaunchFailure(attempt: LaunchAttempt, details: LaunchFailureDetails): void {
      // Covers reading the flight, analytics and the crash reporter, so that a fault in reporting
      // does not hide the launch failure from the caller.
      try {
        const { mode, reason } = details;
        const failure = { ...details, message: details.message.slice(0, MAX_MESSAGE_LENGTH) };
        // Written for each failure, including those that are neither counted nor sent.
        logger.launcher.warn(
          `Launch attempt ${attempt.id} failed (${mode}, ${reason}): ${failure.message} [${describeAirport(attempt)}]`,
        );
        // Stands apart from the choice below and before it, so a repeated rejection is counted
        // even though sendReport drops it.
        if (reason === 'xplane_rejected') trackRejection(attempt, failure.xplaneCode);
        // Other cold starts fail for reasons that lie with the pilot's computer.
        if (mode === 'change_flight' || reason === 'invalid_config') {
          sendReport(attempt, failure);
        }
      } catch (error) {
        logger.launcher.warn(`Could not report failed launch attempt ${attempt.id}`, error);
      }
    },
  };
}

class LaunchFailure extends Error {
  /**
   * Without this the error would print as "Error: ..." and not as "LaunchFailure: ...".
   */
  override name = 'LaunchFailure';
}

/**
 * Gives, for example, airport EKZH: custom, pack "Havnstad", X-Plane uses "Havnstad" of 2 packs. A
 * null winner is put into words as X-Plane's own airport, and without xplanePacks that part is
 * dropped.
 */
function describeAirport({ flight, context: { airport, xplanePacks } }: LaunchAttempt): string {
  const pack = airport.pack ? `, pack "${airport.pack}"` : '';
  const packs = xplanePacks
    ? `, X-Plane uses "${xplanePacks.winner ?? 'its own airport'}" of ${xplanePacks.count} packs`
    : '';
  return `airport ${outlineFlight(flight).airport ?? 'none'}: ${airport.source}${pack}${packs}`;
}

/**
 * Keeps tags, counts and groups to a fixed set of values: a code that is not in the list, or none
 * at all, becomes 'other'. The report's context still holds the code as X-Plane sent it.
 */
const flightProblemCode = (xplaneCode?: string) =>
  FLIGHT_START_PROBLEMS.find((code) => code === xplaneCode) ?? 'other';

/** Whether X-Plane takes the airport from the same scenery as the program does. */
function packMatch({ airport, xplanePacks }: LaunchReportContext) {
  if (!xplanePacks || airport.source === 'unknown') return 'unknown';
  // A null winner means that no custom pack supplies the airport, so only 'default' agrees with
  // it. With a winner of "Havnstad", a custom airport from the pack "Havnstad" is the same, and a
  // default one differs.
  const isSame =
    xplanePacks.winner === null
      ? airport.source === 'default'
      : airport.source === 'custom' && airport.pack === xplanePacks.winner;
  return isSame ? 'same' : 'different';
}

/** How the crash service calls a failure, and what it groups it by. */
function nameFailure({ mode, reason, xplaneCode, httpStatus }: LaunchFailureDetails) {
  // The group for reasons without a finer one below: one for each pair of mode and reason.
  const fingerprint = ['launch-failure', mode, reason];
  switch (reason) {
    // Grouped by the problem alone, without the mode, so missing_ramp is one group whatever the
    // airport or the message.
    case 'xplane_rejected': {
      const problem = flightProblemCode(xplaneCode);
      return {
        title: `X-Plane rejected the flight: ${problem}`,
        fingerprint: ['xplane-flight-rejected', problem],
      };
    }
    case 'connection_lost':
      return {
        title: 'Change flight: connection lost',
        fingerprint: ['xplane-change-flight-connection', 'lost'],
      };
    case 'http_error':
      // Each status has its own group, so a 404 and a 503 are not taken for one failure.
      return {
        title: `Change flight: HTTP ${httpStatus ?? 'error'}`,
        fingerprint: [...fingerprint, String(httpStatus ?? '')],
      };
    case 'invalid_response':
      return { title: 'Change flight: unreadable response', fingerprint };
    case 'invalid_payload':
      return { title: 'Change flight: flight setup failed validation', fingerprint };
    case 'exception':
      return { title: 'Change flight: exception', fingerprint };
    default:
      return { title: `Launch failed: ${reason}`, fingerprint };
  }
}
