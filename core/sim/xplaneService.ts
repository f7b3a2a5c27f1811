import { delay as realDelay } from '@common/async/timer';
import { DEFAULT_WEB_API_PORT } from '@common/settings/webApiPort';
import type { SimTrafficSnapshot } from '@common/sim/simTraffic';
import { isProcessRunning } from './isProcessRunning';
import type { RecorderSink } from './recorder/recorderDatarefs';
import {
  createXPlaneStreamClient,
  type StreamClientDeps,
  type StreamListeners,
} from './stream/streamClient';
import { createXPlaneRestClient } from './webApi/restClient';

/** A page or tablet that follows the simulator's state. */
type StateStreamSubscriber = Omit<StreamListeners, 'onTraffic'>;

type TrafficSubscriber = (snapshot: SimTrafficSnapshot) => void;

interface XPlaneServiceDeps extends Pick<StreamClientDeps, 'logger' | 'crashReporter'> {
  port?: number;
  delay?: StreamClientDeps['delay'];
}

export type XPlaneService = ReturnType<typeof createXPlaneService>;

/**
 * The program's one way to the running X-Plane: single requests, and a stream of its state and
 * traffic that is open for as long as somebody listens. Subscribers are told apart by their keys.
 */
export function createXPlaneService({
  port: firstPort = DEFAULT_WEB_API_PORT,
  delay = realDelay,
  logger,
  crashReporter,
}: XPlaneServiceDeps) {
  const subscribers = new Map<string, StateStreamSubscriber>();
  const trafficSubscribers = new Map<string, TrafficSubscriber>();

  let port = firstPort;
  /** As the pilot has set it. The link takes it over as soon as no flight hangs on the old one. */
  let wantedPort = firstPort;
  /** Where X-Plane answered last, or is expected. */
  let reachedPort: number | null = null;
  let isLinkUp = false;
  let recorder: RecorderSink | null = null;
  let rest = createRestClient();
  const stream = createXPlaneStreamClient({
    port,
    delay,
    logger,
    crashReporter,
    onSocketChange: () => rest.forgetIds(),
    listeners: {
      onStateUpdate(state) {
        for (const to of subscribers.values()) to.onStateUpdate(state);
      },
      onConnectionChange(isConnected) {
        isLinkUp = isConnected;
        if (isConnected) reachedPort = port;
        for (const to of subscribers.values()) to.onConnectionChange(isConnected);
        if (!isConnected) followPort();
      },
      onStateClear() {
        for (const to of subscribers.values()) to.onStateClear();
      },
      onTraffic(snapshot) {
        for (const send of trafficSubscribers.values()) send(snapshot);
      },
    },
  });

  function createRestClient() {
    return createXPlaneRestClient({ port, isProcessAlive: isProcessRunning });
  }

  function followPort(): void {
    if (port === wantedPort) return;
    port = wantedPort;
    rest = createRestClient();
    stream.setPort(port);
  }

  function stopStateStream(key: string): void {
    if (!subscribers.delete(key) || subscribers.size > 0) return;
    isLinkUp = false;
    stream.disconnect();
    followPort();
  }

  function setTrafficEnabled(key: string, subscriber: TrafficSubscriber | null): void {
    if (subscriber) trafficSubscribers.set(key, subscriber);
    else trafficSubscribers.delete(key);
    stream.setTrafficEnabled(trafficSubscribers.size > 0);
  }

  return {
    isAPIAvailable: () => rest.isRunning(),
    getCapabilities: () => rest.getCapabilities(),
    isTooOld: () => rest.isTooOld(),
    startFlight: (flight: unknown, signal?: AbortSignal) => rest.startFlight(flight, signal),
    getDataref: (name: string) => rest.getDataref(name),
    setDataref: (name: string, value: unknown) => rest.setDataref(name, value),
    commandExists: (name: string) => rest.commandExists(name),
    activateCommand: (name: string, duration?: number) => rest.activateCommand(name, duration),

    /** The first subscriber opens the stream. */
    startStateStream(key: string, subscriber: StateStreamSubscriber): void {
      subscribers.set(key, subscriber);
      if (stream.isConnected()) subscriber.onConnectionChange(true);
      stream.connect();
    },
    /** The last subscriber closes the stream. */
    stopStateStream,
    /** Traffic comes only while somebody follows the state. */
    setTrafficEnabled,
    /** For a client that has gone. */
    unsubscribe(key: string): void {
      stopStateStream(key);
      setTrafficEnabled(key, null);
    },
    isStreamConnected: stream.isConnected,
    forceReconnect: stream.forceReconnect,

    /** For the next simulator. */
    getPort: () => wantedPort,
    /** Whether a running X-Plane may still be on another one. */
    isPortNew: () => reachedPort !== null && reachedPort !== wantedPort,
    /** For an X-Plane that was started for the port that is wanted now. */
    expectXPlane(): void {
      reachedPort = wantedPort;
    },
    setPort(next: number): void {
      reachedPort ??= next;
      wantedPort = next;
      if (!isLinkUp || !recorder?.isRecording()) followPort();
    },
    /** For the flight recorder, which hears whatever the stream brings. */
    setRecorderSink(sink: RecorderSink): void {
      recorder = sink;
      stream.setSink(sink);
    },
  };
}
