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
        for (const to of subscribers.values()) to.onConnectionChange(isConnected);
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

  function stopStateStream(key: string): void {
    if (subscribers.delete(key) && subscribers.size === 0) stream.disconnect();
  }

  function setTrafficEnabled(key: string, subscriber: TrafficSubscriber | null): void {
    if (subscriber) trafficSubscribers.set(key, subscriber);
    else trafficSubscribers.delete(key);
    stream.setTrafficEnabled(trafficSubscribers.size > 0);
  }

  return {
    isAPIAvailable: () => rest.isRunning(),
    getCapabilities: () => rest.getCapabilities(),
    startFlight: (flight: unknown) => rest.startFlight(flight),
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

    getPort: () => port,
    setPort(next: number): void {
      if (next === port) return;
      port = next;
      rest = createRestClient();
      stream.setPort(port);
    },
    /** For the flight recorder, which hears whatever the stream brings. */
    setRecorderSink: (sink: RecorderSink) => stream.setSink(sink),
  };
}
