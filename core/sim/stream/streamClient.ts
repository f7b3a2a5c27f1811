import { createThrottle, createTimer, type Delay } from '@common/async/timer';
import type { DatarefValue } from '@common/sim/simActions';
import type { SimTrafficSnapshot } from '@common/sim/simTraffic';
import type { XPlaneState } from '@common/sim/xplaneState';
import type { Breadcrumb, CrashReporter } from '@core/logging/crashReporter';
import type { Logger } from '@core/logging/logger';
import { RECORDER_DATAREFS, type RecorderSink } from '../recorder/recorderDatarefs';
import { type AircraftOverlay, findOverlay, overlayDatarefs } from './aircraftOverlays';
import { type DatarefNames, resolveDatarefs } from './resolveDatarefs';
import { readUpdate, subscription } from './streamMessages';
import { openStreamSocket, type StreamSocket } from './streamSocket';
import { buildTrafficTargets, TCAS_DATAREFS } from './traffic';
import { buildXPlaneState, hasPosition, STREAM_DATAREFS } from './xplaneState';

const STATE_MS = 100;
const TRAFFIC_MS = 500;
const FIRST_BACKOFF_MS = 1000;
const MAX_BACKOFF_MS = 5000;
/** How long X-Plane may take to have what it lacked. */
const SEARCH_MS = 10_000;
/** How long a lost link may take to come back before anybody hears of it. */
const GRACE_MS = 30_000;

const DEFAULT_STREAM_DATAREFS = new Set([
  ...STREAM_DATAREFS,
  ...Object.values(RECORDER_DATAREFS),
  ...TCAS_DATAREFS,
]);
const TRAFFIC_DATAREFS = new Set(TCAS_DATAREFS);
const CLOCK: string = RECORDER_DATAREFS.flightTime;

export interface StreamListeners {
  onStateUpdate(state: XPlaneState): void;
  onConnectionChange(isConnected: boolean): void;
  /** The last state no longer holds. */
  onStateClear(): void;
  onTraffic(snapshot: SimTrafficSnapshot): void;
}

export interface StreamClientDeps {
  port: number;
  listeners: StreamListeners;
  /** A socket opened or closed, so the simulator may have been started anew. */
  onSocketChange: () => void;
  delay: Delay;
  logger: Logger;
  crashReporter: Pick<CrashReporter, 'addBreadcrumb'>;
}

/**
 * One lasting subscription to the datarefs of the running X-Plane. It outlives a simulator that
 * stalls, quits and starts again, and tells of a lost link only when the link stays lost.
 */
export function createXPlaneStreamClient({
  port: firstPort,
  listeners,
  onSocketChange,
  delay,
  logger,
  crashReporter,
}: StreamClientDeps) {
  let port = firstPort;
  let isWanted = false;
  let isTrafficWanted = false;
  let sink: RecorderSink | null = null;
  /** What the listeners were told last. */
  let isLinkUp = false;

  /** Numbers the connections tried: what an earlier one still answers is out of date. */
  let attempt = 0;
  let backoffMs = FIRST_BACKOFF_MS;
  let socket: StreamSocket | null = null;
  let names: DatarefNames = new Map();
  let hasLoggedFault = false;

  const values = new Map<string, DatarefValue>();
  const trafficValues = new Map<string, DatarefValue>();
  let overlay: AircraftOverlay | null = null;

  const stateUpdate = createThrottle(delay, STATE_MS, () => {
    const state = buildXPlaneState(values, overlay);
    followAircraft(state);
    listeners.onStateUpdate(state);
  });
  const trafficDue = createTimer(delay, () =>
    listeners.onTraffic({ targets: buildTrafficTargets(trafficValues), at: Date.now() }),
  );
  const search = createTimer(delay, () => void findDatarefs());
  const retry = createTimer(delay, () => void connect());
  const grace = createTimer(delay, () => {
    isLinkUp = false;
    forgetState();
    listeners.onConnectionChange(false);
    sink?.onConnectionChange(false);
    listeners.onStateClear();
  });

  async function connect(): Promise<void> {
    const thisAttempt = ++attempt;
    // X-Plane has no datarefs until a flight is loaded, which one of them shows as well as all.
    const found = await resolveDatarefs(port, [RECORDER_DATAREFS.latitude]);
    if (thisAttempt !== attempt) return;
    if (!found?.size) {
      retryLater();
      return;
    }
    // Another aircraft of the type may be there now, without the panel.
    for (const name of overlay ? overlayDatarefs(overlay) : []) values.delete(name);
    socket = openStreamSocket(port, delay, { onOpen, onMessage, onStall, onClose });
  }

  function retryLater(): void {
    retry.start(backoffMs);
    backoffMs = Math.min(2 * backoffMs, MAX_BACKOFF_MS);
  }

  function onOpen(): void {
    backoffMs = FIRST_BACKOFF_MS;
    hasLoggedFault = false;
    isLinkUp = true;
    grace.stop();
    onSocketChange();
    logger.tracker.info('WebSocket connected');
    leaveBreadcrumb('WebSocket connected', 'info');
    sink?.onConnectionChange(true);
    listeners.onConnectionChange(true);
    void findDatarefs();
  }

  function onStall(): void {
    logger.tracker.warn('No pong or data for 20 s, terminating the connection');
    leaveBreadcrumb('WebSocket stalled', 'warning');
  }

  function onClose(): void {
    const message = `WebSocket disconnected, reconnecting in ${backoffMs}ms`;
    logger.tracker.info(message);
    leaveBreadcrumb(message, 'warning');
    forgetConnection();
    retryLater();
  }

  function forgetConnection(): void {
    attempt++;
    search.stop();
    socket = null;
    names = new Map();
    onSocketChange();
    if (isLinkUp) grace.start(GRACE_MS);
  }

  function dropConnection(): void {
    retry.stop();
    socket?.close();
    forgetConnection();
  }

  function reconnect(): void {
    dropConnection();
    backoffMs = FIRST_BACKOFF_MS;
    if (isWanted) void connect();
  }

  function forgetState(): void {
    stateUpdate.stop();
    values.clear();
    overlay = null;
  }

  function forgetTraffic(): void {
    trafficDue.stop();
    trafficValues.clear();
  }

  /** What goes wrong here costs the rest of the message, never the connection. */
  function onMessage(text: string): void {
    try {
      takeValues(readUpdate(text));
    } catch (error) {
      if (!hasLoggedFault) logger.tracker.error('Dropped a message of the X-Plane stream', error);
      hasLoggedFault = true;
    }
  }

  function takeValues(update: [id: number, value: DatarefValue][]): void {
    const heard: [name: string, value: number | number[]][] = [];
    for (const [id, value] of update) {
      const name = names.get(id);
      if (name === undefined) continue;
      if (TRAFFIC_DATAREFS.has(name)) {
        takeTraffic(name, value);
        continue;
      }
      values.set(name, value);
      if (typeof value !== 'string') heard.push([name, value]);
    }
    // The clock makes a frame of what was heard before it.
    heard.sort(([a], [b]) => Number(a === CLOCK) - Number(b === CLOCK));
    // The recorder comes first, since the last page may leave on hearing the state. But a fault of
    // the recorder keeps nothing from the pages.
    try {
      for (const [name, value] of heard) sink?.onDataref(name, value);
    } finally {
      if (hasPosition(values)) stateUpdate.request();
    }
  }

  function takeTraffic(name: string, value: DatarefValue): void {
    if (!isTrafficWanted) return;
    trafficValues.set(name, value);
    trafficDue.start(TRAFFIC_MS);
  }

  /** Turns to the autopilot panel of the aircraft's own, or back to the simulator's. */
  function followAircraft(state: XPlaneState): void {
    const next = findOverlay(state);
    if (next === overlay) return;
    if (overlay) {
      const left = new Set(overlayDatarefs(overlay));
      send('end', (name) => left.has(name));
      for (const name of left) values.delete(name);
      for (const [id, name] of names) if (left.has(name)) names.delete(id);
    }
    overlay = next;
    void findDatarefs();
  }

  /** Subscribes to what X-Plane has by now of all that is wanted, and looks for the rest later. */
  async function findDatarefs(): Promise<void> {
    // A last state can still be due once the link is gone.
    if (!isConnected()) return;
    const thisAttempt = attempt;
    const thisPanel = overlay;
    const known = new Set(names.values());
    const wanted = [...DEFAULT_STREAM_DATAREFS, ...(overlay ? overlayDatarefs(overlay) : [])];
    const lacking = wanted.filter((name) => !known.has(name));
    if (lacking.length === 0) return;
    const found = await resolveDatarefs(port, lacking);
    if (thisAttempt !== attempt || overlay !== thisPanel) return;
    for (const [id, name] of found ?? []) names.set(id, name);
    const isNew = new Set(found?.values());
    send('start', (name) => isNew.has(name) && (isTrafficWanted || !TRAFFIC_DATAREFS.has(name)));
    if (thisPanel && overlayDatarefs(thisPanel).some((name) => isNew.has(name))) {
      logger.tracker.info(`Autopilot targets from the ${thisPanel.id} panel`);
    }
    search.start(found ? SEARCH_MS : FIRST_BACKOFF_MS);
  }

  function send(change: keyof typeof subscription, concerns: (name: string) => boolean): void {
    const ids = [...names].filter(([, name]) => concerns(name)).map(([id]) => id);
    if (ids.length > 0) socket?.send(subscription[change](ids));
  }

  function leaveBreadcrumb(message: string, level: Breadcrumb['level']): void {
    crashReporter.addBreadcrumb({ category: 'xplane', message, level });
  }

  const isConnected = () => socket?.isOpen() ?? false;

  return {
    isConnected,

    /** Connected already, it hands out the state once more: the simulator sends only what changes. */
    connect(): void {
      if (isConnected()) {
        if (hasPosition(values)) stateUpdate.request();
      } else if (!isWanted) {
        isWanted = true;
        backoffMs = FIRST_BACKOFF_MS;
        void connect();
      }
    },

    disconnect(): void {
      isWanted = false;
      isLinkUp = false;
      dropConnection();
      grace.stop();
      forgetState();
      trafficDue.stop();
      sink?.onConnectionChange(false);
    },

    forceReconnect(): void {
      logger.tracker.info('Force reconnect requested');
      reconnect();
    },

    /** Another simulator, of which nothing is known yet. */
    setPort(next: number): void {
      port = next;
      forgetState();
      forgetTraffic();
      sink?.onConnectionChange(false);
      reconnect();
    },

    setTrafficEnabled(isOn: boolean): void {
      if (isOn && trafficValues.size > 0 && isConnected()) trafficDue.start(TRAFFIC_MS);
      if (isOn === isTrafficWanted) return;
      isTrafficWanted = isOn;
      if (!isOn) forgetTraffic();
      send(isOn ? 'start' : 'end', (name) => TRAFFIC_DATAREFS.has(name));
    },

    setSink(next: RecorderSink): void {
      sink = next;
    },
  };
}
