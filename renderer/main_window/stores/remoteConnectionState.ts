/** How a tablet's page stands with the program. The program's own windows are always connected. */
export type RemoteConnectionState = 'connecting' | 'connected' | 'reconnecting' | 'pairing-reset';

export interface RemoteConnection {
  state: RemoteConnectionState;
  /** It was closed, and did not just fall silent. */
  hasProgramEnded: boolean;
}

type Listener = (state: RemoteConnectionState, connection: RemoteConnection) => void;

const listeners = new Set<Listener>();
let current: RemoteConnection = { state: 'connected', hasProgramEnded: false };

/** Calls the listener with the state now and after every change. Answers how to end that. */
export function onRemoteConnectionState(listener: Listener): () => void {
  listeners.add(listener);
  listener(current.state, current);
  return () => {
    listeners.delete(listener);
  };
}

/** Calls the listener whenever a lost connection is back. */
export function onRemoteReconnected(listener: () => void): () => void {
  let isLost = false;
  return onRemoteConnectionState((state) => {
    const isBack = isLost && state === 'connected';
    isLost = state === 'reconnecting';
    if (isBack) listener();
  });
}

export const isConnected = (): boolean => current.state === 'connected';

/** Asks once more whenever the connection was lost before there was an answer. */
export async function askUntilConnected<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
  for (;;) {
    try {
      return await ask();
    } catch (error) {
      if (isConnected()) throw error;
      await new Promise<void>((resolve) => {
        const end = onRemoteReconnected(() => {
          end();
          resolve();
        });
      });
    }
  }
}

export function setRemoteConnection(next: RemoteConnection): void {
  current = next;
  for (const listener of listeners) listener(next.state, next);
}
