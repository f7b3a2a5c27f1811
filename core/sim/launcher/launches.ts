/*
 * Begins flights in two ways: by starting X-Plane from the configured folder, or by asking the
 * running one for another flight. Both first make an attempt, whose short id marks log lines and
 * whose context is taken before anything starts, and leave breadcrumbs around the actual call.
 * When that call fails, the caller gets a result instead of an exception. The failure is reported
 * too, unless the signal is aborted by then or a flight change answers with isGone. Either answer
 * also carries the airport source from the attempt's context.
 */
import { randomUUID } from 'node:crypto';
import type { ColdStartResult, LaunchEnvVar, LaunchResult, PortHolder } from '@common/sim/launcher';
import type { FlightChangeResult, FlightStartResult } from '@common/sim/simActions';
import { errorText } from '@common/text/errors';
import type { Breadcrumb, CrashReporter } from '@core/logging/crashReporter';
import type { XPlaneDataManager } from '@core/navdata/dataManager';
import type { XPlaneService } from '../xplaneService';
import { outlineFlight } from './flightOutline';
import {
  createLaunchReports,
  type LaunchAttempt,
  type LaunchReportContext,
  type LaunchReportDeps,
} from './launchReports';
import type { GetLauncher } from './xplaneLauncher';

export interface LaunchDeps extends LaunchReportDeps {
  getLauncher: GetLauncher;
  /**
   * The whole of deps also goes to createLaunchReports, so this has to serve the reports as well
   * as give the folder for a cold start. The crash reporter is widened in the same way.
   */
  dataManager: LaunchReportDeps['dataManager'] & Pick<XPlaneDataManager, 'getXPlanePath'>;
  xplaneService: Pick<XPlaneService, 'startFlight'>;
  /** Adds which scenery X-Plane itself takes the start airport from, where that can be told. */
  addSceneryPackContext: (
    context: LaunchReportContext,
    flight: unknown,
  ) => Promise<LaunchReportContext>;
  crashReporter: LaunchReportDeps['crashReporter'] &
    Pick<CrashReporter, 'addBreadcrumb' | 'setTag'>;
}

export type Launches = ReturnType<typeof createLaunches>;

/** The pilot's tries to begin a flight. Each leaves its trace in the log and in crash reports. */
export function createLaunches(deps: LaunchDeps) {
  const { getLauncher, dataManager, xplaneService, addSceneryPackContext, crashReporter } = deps;
  const log = deps.logger.launcher;
  const { launchReportContext, reportLaunchFailure } = createLaunchReports(deps);

  // Eight characters of a UUID are enough to find the log lines of one attempt. The context is
  // taken once, here, so a later report and the returned airport source rest on the same data.
  const newAttempt = (flight: unknown): LaunchAttempt => ({
    id: randomUUID().slice(0, 8),
    flight,
    context: launchReportContext(flight),
  });

  function leaveBreadcrumb(message: string, level: Breadcrumb['level'] = 'info'): void {
    crashReporter.addBreadcrumb({ category: 'launch', message, level });
  }

  async function startXPlane(
    { id, flight }: LaunchAttempt,
    extraArgs: string[],
    environment: LaunchEnvVar[],
    signal?: AbortSignal,
  ): Promise<LaunchResult> {
    // Without a folder the attempt ends before any breadcrumb or tag is set. The caller still
    // reports it, as path_not_configured.
    const folder = dataManager.getXPlanePath();
    if (!folder) {
      return { success: false, code: 'PATH_NOT_CONFIGURED', error: 'X-Plane path not configured' };
    }
    const { aircraftPath, aircraftName, airport } = outlineFlight(flight);
    const place = airport ?? 'unknown';
    log.info(`[User] Launch attempt ${id}: ${aircraftPath} at ${place} (cold start)`);
    crashReporter.setTag('aircraft', aircraftName);
    leaveBreadcrumb(`Launch ${aircraftName} at ${place}`);
    try {
      // When a name occurs twice the later value wins: A=1 followed by A=2 gives { A: '2' }.
      const variables = Object.fromEntries(environment.map(({ name, value }) => [name, value]));
      const result = await getLauncher(folder).launch(flight, extraArgs, variables, signal);
      if (result.success) {
        leaveBreadcrumb('Launch succeeded');
        log.info(`[User] Launch attempt ${id} successful`);
      } else {
        leaveBreadcrumb(`Launch failed: ${result.code}`, 'warning');
      }
      return result;
    } catch (error) {
      // Whatever is thrown becomes an ordinary SPAWN_FAILED result, so that coldStart has one kind
      // of failure to handle. The error itself goes to the log only; the result keeps its text.
      const text = errorText(error);
      log.error(`[User] Launch exception: ${text}`, error);
      return { success: false, code: 'SPAWN_FAILED', error: text };
    }
  }

  async function requestFlight(
    { id, flight }: LaunchAttempt,
    signal?: AbortSignal,
  ): Promise<FlightStartResult> {
    const { aircraftName } = outlineFlight(flight);
    log.info(`[User] Launch attempt ${id}: ${aircraftName} (change flight)`);
    log.info(`Flight JSON: ${JSON.stringify(flight)}`);
    crashReporter.setTag('aircraft', aircraftName);
    leaveBreadcrumb(`Change flight to ${aircraftName}`);

    // A rejection is not caught here but in changeFlight, which keeps the error for the report. In
    // that case neither of the breadcrumbs below is left.
    const result = await xplaneService.startFlight(flight, signal);
    if (!result.success) {
      const code = result.code ? ` (${result.code})` : '';
      leaveBreadcrumb(`Change flight failed: ${result.reason}${code}`, 'warning');
      return result;
    }
    leaveBreadcrumb('Change flight accepted');
    // A dropped connection does not undo the success: the flight was accepted, and the drop is
    // only logged.
    if (result.connectionDropped) {
      log.warn(
        `Launch attempt ${id}: connection dropped, X-Plane came back (${result.connectionDropped})`,
      );
    }
    return result;
  }

  // The text and the code are taken out because the report calls them message and xplaneCode. What
  // remains of the failure, its reason among it, is passed on under its own names.
  async function reportFlightChange(
    attempt: LaunchAttempt,
    { error, code, ...failure }: Extract<FlightStartResult, { success: false }>,
    cause: unknown,
  ): Promise<void> {
    // Only a flight that X-Plane itself rejected gets the scenery context, which has to be
    // awaited. Other reasons go out with the context as it was.
    const context =
      failure.reason === 'xplane_rejected'
        ? await addSceneryPackContext(attempt.context, attempt.flight)
        : attempt.context;
    reportLaunchFailure(
      { ...attempt, context },
      { mode: 'change_flight', message: error, xplaneCode: code, cause, ...failure },
    );
  }

  return {
    /** Starts X-Plane with a flight. One that is given up is no failure, here and below. */
    async coldStart(
      flight: unknown,
      extraArgs: string[],
      environment: LaunchEnvVar[],
      signal?: AbortSignal,
    ): Promise<ColdStartResult> {
      const attempt = newAttempt(flight);
      const result = await startXPlane(attempt, extraArgs, environment, signal);
      // The signal is looked at before the result, since giving up can itself make the launch
      // fail, and that must not be reported. The caller still gets the result as it is.
      if (signal?.aborted) log.info(`[User] Launch attempt ${attempt.id} given up`);
      else if (!result.success) {
        // The reason is the code in lower case, so ALREADY_RUNNING is reported as already_running.
        // Only that code adds who holds the port.
        const { code, error } = result;
        reportLaunchFailure(attempt, {
          mode: 'cold_start',
          reason: code.toLowerCase() as Lowercase<typeof code>,
          message: error,
          ...(result.code === 'ALREADY_RUNNING' && { portHolder: kindOf(result.portHolder) }),
        });
      }
      return { ...result, airportSource: attempt.context.airport.source };
    },

    /** Begins another flight in the running X-Plane. The answer does not wait for a report. */
    async changeFlight(flight: unknown, signal?: AbortSignal): Promise<FlightChangeResult> {
      const attempt = newAttempt(flight);
      // The failed result has room for the error's text only, so the error itself is kept here for
      // the report. It stays undefined when startFlight answers with a failure instead of
      // throwing.
      let cause: unknown;
      const result = await requestFlight(attempt, signal).catch(
        (error: unknown): FlightStartResult => {
          cause = error;
          return { success: false, reason: 'exception', error: errorText(error) };
        },
      );
      if (signal?.aborted) log.info(`[User] Launch attempt ${attempt.id} given up`);
      // Whoever asked starts X-Plane with the flight then.
      else if (!result.success && !result.isGone) void reportFlightChange(attempt, result, cause);
      return { ...result, airportSource: attempt.context.airport.source };
    },
  };
}

/**
 * Reduces the holder to one of three words, so its process id and name stay out of the report.
 */
function kindOf(portHolder: PortHolder | undefined) {
  if (!portHolder) return 'none';
  return portHolder.isXPlane ? 'xplane' : 'other';
}
