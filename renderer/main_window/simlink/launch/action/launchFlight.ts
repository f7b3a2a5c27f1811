import { exportTaxiRoute } from '@app/airport/taxi/exportTaxiRoute';
import { trackEvent } from '@app/analytics/trackEvent';
import { rendererLogger } from '@app/logging/rendererLogger';
import { createUuid } from '@app/stores/createUuid';
import {
  type LaunchHistoryEntry,
  type LaunchState,
  useLaunchStore,
} from '@app/stores/launch/useLaunchStore';
import type { StartPosition } from '@app/stores/startPosition';
import { useAppStore } from '@app/stores/useAppStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { showErrorToast } from '@app/ui/showErrorToast';
import { type FlightInit, validateFlightInit } from '@common/sim/flightInit';
import type { AircraftHint } from '@common/sim/flights';
import type { ScannedAircraft } from '@common/sim/scannedAircraft';
import type { FlightChangeResult } from '@common/sim/simActions';
import { toError } from '@common/text/errors';
import { t } from 'i18next';
import { buildFlightInit, hasAirSpeed, isAirStart } from '../buildFlightInit';
import { changeFlight } from './changeFlight';
import { launchEvent } from './launchEvent';
import type { LaunchOutcome } from './launchOutcome';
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
 * Starts X-Plane with the flight that is set up, or changes the flight of one that runs. It goes on
 * when the dialog is closed meanwhile; the launch store tells how it ended.
 */
export async function launchFlight({
  isXPlaneRunning,
  visit,
  startFlight,
}: LaunchNeeds): Promise<void> {
  const setup = useLaunchStore.getState();
  const { selectedAircraft: aircraft, setIsLaunching, setLaunchError } = setup;
  const { startPosition: start } = useAppStore.getState();
  if (!aircraft || !start || setup.isLaunching) return;
  if (isAirStart(start) && !hasAirSpeed(start)) {
    setLaunchError(t('toolbar.pinModes.speedRequired'));
    return;
  }

  setIsLaunching(true);
  setLaunchError(null);
  if (visit) visit.attempts += 1;
  exportTaxiRoute().catch((error: unknown) =>
    rendererLogger.warn('No taxi route for the launch', error),
  );

  let companionCount = 0;
  const launch = async (): Promise<LaunchOutcome> => {
    const flight = validateFlightInit(buildFlightInit(aircraft, setup, start));
    companionCount = await startCompanionApps();
    const { icao, name } = aircraft;
    nameNextFlight({ icao: icao || null, name, livery: setup.selectedLivery });
    const entry = historyEntry(aircraft, setup, start, flight);

    const coldStart = isXPlaneRunning ? null : await startCold(flight);
    const outcome = coldStart ?? (await changeFlight(startFlight(flight)));
    if (outcome.success) setup.addLogbookEntry(entry);
    return outcome;
  };
  const outcome = await launch().catch((error: unknown): LaunchOutcome => {
    rendererLogger.error('X-Plane launch error', error);
    return {
      mode: isXPlaneRunning ? 'change_flight' : 'cold_start',
      airport_source: 'unknown',
      success: false,
      message: toError(error).message,
      failure: { error_code: 'unknown', failure_reason: 'prepare_failed' },
    };
  });

  const attempt = visit?.attempts ?? 1;
  trackEvent(
    'flight_launched',
    launchEvent(outcome, { aircraft, setup, start, attempt, companionCount }),
  );
  if (outcome.success) {
    if (visit) visit.launched = true;
    leaveForXPlane();
  } else {
    if (visit) visit.failed = true;
    nameNextFlight(null);
    setLaunchError(outcome.message);
    if (!useAppStore.getState().showLaunchDialog) {
      const context = { action: 'launch_flight', cause: outcome.failure.error_code } as const;
      showErrorToast('launcher', context, outcome.message);
    }
  }
  setIsLaunching(false);
}

/** Tells the flight recorder what is about to fly; X-Plane itself names no livery. */
function nameNextFlight(hint: AircraftHint | null): void {
  flightsAPI
    .setAircraftHint(hint)
    .catch((error: unknown) => rendererLogger.flight.warn('Aircraft not named', error));
}

function historyEntry(
  aircraft: ScannedAircraft,
  setup: LaunchState,
  start: StartPosition,
  flightInit: FlightInit,
): LaunchHistoryEntry {
  const { weatherConfig, selectedLivery } = setup;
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
    coldAndDark: setup.coldAndDark,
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
  if (closeOnLaunch && !appAPI.isRemoteClient) void appAPI.closeWindow();
}
