import { createTimer, type Delay } from '@common/async/timer';
import { WebSocket } from 'ws';
import { webApiPath } from '../webApi/requestWebApi';

const PING_MS = 10_000;
const STALL_MS = 20_000;
const HANDSHAKE_MS = 5000;

interface StreamSocketEvents {
  onOpen(): void;
  onMessage(text: string): void;
  /** The simulator has been silent for so long that the socket is given up; `onClose` follows. */
  onStall(): void;
  /** Also follows when the socket never opened. */
  onClose(): void;
}

export type StreamSocket = ReturnType<typeof openStreamSocket>;

/** One connection to the simulator's stream, from opening to closing. */
export function openStreamSocket(port: number, delay: Delay, events: StreamSocketEvents) {
  const socket = new WebSocket(`ws://localhost:${port}${webApiPath}`, {
    handshakeTimeout: HANDSHAKE_MS,
  });
  const stall = createTimer(delay, () => {
    events.onStall();
    socket.terminate();
  });
  const ping = createTimer(delay, () => {
    socket.ping();
    stall.start(STALL_MS);
    ping.start(PING_MS);
  });
  const stopTimers = () => {
    ping.stop();
    stall.stop();
  };

  socket.on('open', () => {
    ping.start(PING_MS);
    events.onOpen();
  });
  socket.on('pong', stall.stop);
  socket.on('message', (data) => {
    stall.stop();
    events.onMessage(String(data));
  });
  socket.on('close', () => {
    stopTimers();
    events.onClose();
  });
  ignoreErrors(socket);

  const isOpen = () => socket.readyState === WebSocket.OPEN;
  return {
    isOpen,

    send(message: object): void {
      if (isOpen()) socket.send(JSON.stringify(message));
    },

    /** No event follows. */
    close(): void {
      stopTimers();
      socket.removeAllListeners();
      ignoreErrors(socket);
      socket.close();
    },
  };
}

/** Every error is followed by the closing, which is what counts. */
function ignoreErrors(socket: WebSocket): void {
  socket.on('error', () => undefined);
}
