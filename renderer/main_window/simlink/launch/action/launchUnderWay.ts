import { rendererLogger } from '@app/logging/rendererLogger';
import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { useAppStore } from '@app/stores/useAppStore';
import type { AircraftHint } from '@common/sim/flights';
import { t } from 'i18next';
import { toast } from 'sonner';

interface LaunchUnderWay {
  givingUp: AbortController;
  /** X-Plane may have the flight already. */
  isHandedOver: boolean;
}

/** The one that the pilot can still give up. */
let underWay: LaunchUnderWay | null = null;

const NOT_LAUNCHING = { isLaunching: false, launchStep: null };

/** Follows a launch for the screen. It is given up with its dialog. */
export function followLaunch() {
  const launch: LaunchUnderWay = { givingUp: new AbortController(), isHandedOver: false };
  const { signal } = launch.givingUp;
  underWay = launch;
  useLaunchStore.setState({ isLaunching: true, launchError: null });
  const stopWatching = useAppStore.subscribe(
    (state) => state.showLaunchDialog,
    (isShown) => isShown || giveUpLaunch(),
  );
  return {
    signal,
    /** Says what is waited for. Throws once the launch is given up, so that it goes no further. */
    enter(launchStep: string): void {
      signal.throwIfAborted();
      useLaunchStore.setState({ launchStep });
    },
    handOver(aircraft: AircraftHint): void {
      signal.throwIfAborted();
      launch.isHandedOver = true;
      nameNextFlight(aircraft);
    },
    end(): void {
      stopWatching();
      // Another launch may have begun since this one was given up.
      if (signal.aborted) return;
      underWay = null;
      useLaunchStore.setState(NOT_LAUNCHING);
    },
  };
}

/** Ends the wait, whatever it is for. The next launch can begin at once. */
export function giveUpLaunch(): void {
  if (!underWay) return;
  const { givingUp, isHandedOver } = underWay;
  underWay = null;
  givingUp.abort();
  useLaunchStore.setState(NOT_LAUNCHING);
  toast.info(t(isHandedOver ? 'launcher.givenUpLate' : 'launcher.givenUp'));
  if (!isHandedOver) return;
  launcherAPI.giveUp();
  nameNextFlight(null);
}

/** Tells the flight recorder what is about to fly; X-Plane itself names no livery. */
export function nameNextFlight(hint: AircraftHint | null): void {
  flightsAPI
    .setAircraftHint(hint)
    .catch((error: unknown) => rendererLogger.flight.warn('Aircraft not named', error));
}
