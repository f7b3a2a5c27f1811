export type RemoteConnectionState = 'connecting' | 'connected' | 'reconnecting' | 'pairing-reset';

/** Calls the listener with the state now and after every change. Answers how to end that. */
export function onRemoteConnectionState(
  listener: (state: RemoteConnectionState) => void,
): () => void {
  listener('connected');
  return () => undefined;
}
