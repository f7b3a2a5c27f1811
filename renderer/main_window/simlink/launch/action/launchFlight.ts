/*
 * Takes one launch from the button to its result. Aircraft, setup and start position are read from
 * the stores and built into a flight, which goes to a running X-Plane or into a cold start once
 * the companion apps are up. The stages in between call `enter` or `handOver` of followLaunch,
 * which throw after the launch is given up. Refusals and exceptions alike become a LaunchOutcome,
 * from which the last part of launchFlight derives the analytics event, the visit's flags and the
 * logbook entry or error text.
 */
import { exportTaxiRoute } from '@app/airport/taxi/exportTaxiRoute';
import { trackEvent } from '@app/analytics/trackEvent';
import { rendererLogger } from '@app/logging/rendererLogger';
import { closeWindowWhenFinished } from '@app/stores/closeWindow';
import { createUuid } from '@app/stores/createUuid';
import {
  type LaunchHistoryEntry,
  type LaunchState,
  useLaunchStore,
} from '@app/stores/launch/useLaunchStore';
import type { StartPosition } from '@app/stores/startPosition';
import { useAppStore } from '@app/stores/useAppStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { type FlightInit, validateFlightInit } from '@common/sim/flightInit';
import type { ScannedAircraft } from '@common/sim/scannedAircraft';
import type { FlightChangeResult } from '@common/sim/simActions';
import { toError } from '@common/text/errors';
import { t } from 'i18next';
import { buildFlightInit, hasAirSpeed, isAirStart, startsCold } from '../buildFlightInit';
import { changeFlight } from './changeFlight';
import { launchEvent } from './launchEvent';
import type { LaunchOutcome } from './launchOutcome';
import { followLaunch, nameNextFlight } from './launchUnderWay';
import { showSupportPrompt } from './showSupportPrompt';
import { startCold } from './startCold';
import { startCompanionApps } from './startCompanionApps';
import type { LaunchVisit } from './useLaunchVisit';

interface LaunchNeeds {
  /** Whether X-Plane answered last. */
  isXPlaneRunning: boolean;
  visit: LaunchVisit | null;
  startFlight: (flight: FlightInit) => Promise<FlightChangeResult>;
}

/**
 * Starts X-Plane with the flight that is set up, or changes the flight of one that runs. The launch
 * store tells how it ended. It is given up with the dialog.
 */
export async function launchFlight({
  isXPlaneRunning,
  visit,
  startFlight,
}: LaunchNeeds): Promise<void> {
  // One snapshot serves the flight, the event and the logbook entry, so they agree even if the
  // setup changes while companion apps start.
  const setup = useLaunchStore.getState();
  const { selectedAircraft: aircraft, setLaunchError } = setup;
  const { startPosition: start, showLaunchDialog } = useAppStore.getState();
  // The button is still there for a moment after a flight was launched and the dialog closes.
  if (!aircraft || !start || setup.isLaunching || !showLaunchDialog) return;
  if (isAirStart(start) && !hasAirSpeed(start)) {
    setLaunchError(t('toolbar.pinModes.speedRequired'));
    return;
  }

  // Sets isLaunching with no await since the check above, so a second click returns there instead
  // of beginning another launch.
  const { signal, enter, handOver, end } = followLaunch();
  if (visit) visit.attempts += 1;
  exportTaxiRoute().catch((error: unknown) =>
    rendererLogger.warn('No taxi route for the launch', error),
  );

  const change = (flight: FlightInit) => {
    enter(t('launcher.waiting.flight'));
    return changeFlight(startFlight(flight), signal);
  };
  // Both are filled in by `launch` but read after it; if it throws early, they stay 0 and null.
  let companionCount = 0;
  let entry: LaunchHistoryEntry | null = null;
  const launch = async (): Promise<LaunchOutcome> => {
    const flight = validateFlightInit(buildFlightInit(aircraft, setup, start));
    companionCount = await startCompanionApps(enter);
    // Comes after the companion apps: a launch given up before this has nothing to take back,
    // while one given up later also calls launcherAPI.giveUp and clears the aircraft hint.
    handOver({ icao: aircraft.icao || null, name: aircraft.name, livery: setup.selectedLivery });
    entry = historyEntry(aircraft, setup, start, flight);

    const changed = isXPlaneRunning ? await change(flight) : null;
    // A refusal by an X-Plane that still runs ends the launch here, while `isGone` leads on to a
    // cold start. startCold in turn answers null if X-Plane runs after all, so a launch that began
    // with isXPlaneRunning false can still end in `change`.
    if (changed && (changed.success || !changed.isGone)) return changed;
    enter(t('launcher.waiting.start'));
    return (await startCold(flight)) ?? change(flight);
  };
  const outcome = await launch().catch((error: unknown): LaunchOutcome => {
    if (!signal.aborted) rendererLogger.error('X-Plane launch error', error);
    return {
      mode: isXPlaneRunning ? 'change_flight' : 'cold_start',
      airport_source: 'unknown',
      success: false,
      message: toError(error).message,
      failure: { error_code: 'unknown', failure_reason: 'prepare_failed' },
    };
  });
  // Giving up has already reset the store and told the pilot, so the outcome is dropped without
  // event or logbook entry. `end` then just stops watching the dialog.
  if (signal.aborted) return end();

  const attempt = visit?.attempts ?? 1;
  trackEvent(
    'flight_launched',
    launchEvent(outcome, { aircraft, setup, start, attempt, companionCount }),
  );
  // Has to be set before the dialog closes: the visit ends with it, and would be reported as
  // abandoned if `launched` were still false.
  if (visit) visit[outcome.success ? 'launched' : 'failed'] = true;
  if (outcome.success) {
    if (entry) setup.addLogbookEntry(entry);
  } else {
    nameNextFlight(null);
    setLaunchError(outcome.message);
  }
  // Who waits for the end finds all of the above then.
  end();
  // Follows `end`, because closing the dialog while it is still watched would give up this very
  // launch.
  if (outcome.success) leaveForXPlane();
}

function historyEntry(
  aircraft: ScannedAircraft,
  setup: LaunchState,
  start: StartPosition,
  flightInit: FlightInit,
): LaunchHistoryEntry {
  const { weatherConfig, selectedLivery } = setup;
  // Undefined when no livery has that name; the picture then comes from the aircraft's preview, or
  // else its thumbnail.
  const livery = aircraft.liveries.find(({ name }) => name === selectedLivery);
  // A flight that is set up again may start elsewhere than at the airport on the screen.
  const { selectedAirportData: airport } = useAppStore.getState();
  return {
    id: createUuid(),
    launchedAt: new Date().toISOString(),
    airportICAO: start.airport,
    airportName: airport?.id === start.airport ? airport.name : '',
    aircraftName: aircraft.name,
    aircraftICAO: aircraft.icao,
    aircraftPath: aircraft.path,
    livery: selectedLivery,
    previewImagePath: livery?.previewImage ?? aircraft.previewImage ?? aircraft.thumbnailImage,
    positionName: start.name,
    positionType: start.type,
    weatherMode: weatherConfig.mode,
    weatherPreset: weatherConfig.preset,
    coldAndDark: startsCold(setup, start),
    startPosition: start,
    weatherConfig,
    tankPercentages: setup.tankPercentages,
    payloadWeights: setup.payloadWeights,
    timeOfDay: setup.timeOfDay,
    useRealWorldTime: setup.useRealWorldTime,
    flightInit,
  };
}

function leaveForXPlane(): void {
  useAppStore.getState().setShowLaunchDialog(false);
  showSupportPrompt();
  const { closeOnLaunch } = useSettingsStore.getState().launcher;
  if (closeOnLaunch && !appAPI.isRemoteClient) void closeWindowWhenFinished();
}
