import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { useAppStore } from '@app/stores/useAppStore';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import type { AssistantResult } from '@common/assistant/command';
import { sleep } from '@common/async/withTimeout';
import { chosenAircraft, installedAircraft } from './aircraft';
import { answer, isRefusal, type Refusal, refuse } from './commandResult';
import { launchSummary } from './records/nextFlight';
import { startPositionSummary } from './records/startPosition';
import { assistantStateSnapshot } from './records/state';
import { waitUntil } from './waitUntil';

/** Assistants give up after a minute, and would start the flight once more. */
const ANSWER_AFTER_MS = 50_000;
const DIALOG_LIMIT_MS = 15_000;
/** For so long after its launch, X-Plane may not answer yet. */
const LOADING_MS = 5 * 60_000;

interface Launch {
  flight: string;
  /** Null where the flight has started. */
  failure: Promise<Refusal | null>;
  endedAt: number | null;
}

/** The one that the assistant has yet to hear the end of. */
let launch: Launch | null = null;

/** Starts the next flight. Whoever asks again meanwhile hears of the same launch. */
export async function launchFlight(): Promise<AssistantResult> {
  await chosenAircraft();
  if (!launch || isForgotten(launch)) {
    const missing = missingBeforeLaunch();
    if (missing.length > 0) {
      return refuse(`Not ready to launch. Still missing: ${missing.join(', ')}.`);
    }
    launch = begin();
  }
  const asked = launch;
  const failure = await Promise.race([asked.failure, sleep(ANSWER_AFTER_MS)]);
  if (failure === undefined) return stillLoading();
  if (launch === asked) launch = null;
  return failure ?? launched(asked);
}

export function missingBeforeLaunch(): string[] {
  return [
    ...(useAppStore.getState().startPosition ? [] : ['start position']),
    ...(useLaunchStore.getState().selectedAircraft ? [] : ['aircraft']),
  ];
}

const stillLoading = () =>
  answer({
    launched: false,
    still_loading: true,
    waiting_for: useLaunchStore.getState().launchStep,
    hint: 'The flight is still loading. Call launch_flight again to wait for it: that does not start it anew.',
  });

function begin(): Launch {
  const begun: Launch = { flight: nextFlight(), failure: runLaunch(), endedAt: null };
  begun.failure.then(
    () => {
      begun.endedAt = performance.now();
    },
    () => {
      launch = null;
    },
  );
  return begun;
}

/** After its end, a launch is of interest while X-Plane may have its flight and no other is wanted. */
const isForgotten = ({ flight, endedAt }: Launch): boolean =>
  endedAt !== null &&
  (flight !== nextFlight() ||
    (performance.now() - endedAt > LOADING_MS && !useXPlaneStateStore.getState().connected));

const nextFlight = () =>
  JSON.stringify([
    startPositionSummary(),
    launchSummary(),
    useLaunchStore.getState().weatherConfig.custom,
  ]);

/** Through the dialog, as the pilot would. */
async function runLaunch(): Promise<Refusal | null> {
  // The dialog waits for them too.
  const installed = await installedAircraft();
  if (isRefusal(installed)) return installed;
  const { setLaunchError, logbook: earlier } = useLaunchStore.getState();
  const { requestLaunch, clearPendingLaunch } = useAppStore.getState();
  setLaunchError(null);
  requestLaunch();
  await waitUntil(() => !useAppStore.getState().pendingLaunch, DIALOG_LIMIT_MS);
  // Or it would start the flight later, when nobody expects it.
  clearPendingLaunch();
  const hasBegun = useLaunchStore.getState().isLaunching;
  await waitUntil(() => !useLaunchStore.getState().isLaunching, Number.POSITIVE_INFINITY);
  const { launchError, logbook: launches } = useLaunchStore.getState();
  if (launchError) return refuse(`The launch failed: ${launchError}`);
  // Every flight that starts is remembered.
  if (launches[0] !== earlier[0]) return null;
  return hasBegun
    ? refuse('The pilot gave up the launch in the window.')
    : refuse('The Launch dialog did not start the launch.');
}

/** A launch ends as X-Plane starts, which then loads the flight for minutes. */
function launched({ endedAt }: Launch): AssistantResult {
  const state = assistantStateSnapshot();
  const now = performance.now();
  return answer({
    launched: true,
    launched_min_ago: Math.round((now - (endedAt ?? now)) / 60_000),
    ...(!state.xplane_connected && {
      still_loading: true,
      hint: 'X-Plane has started, and takes some minutes to load the flight. Do not launch it again: get_state says xplane_connected once it is there.',
    }),
    ...state,
  });
}
