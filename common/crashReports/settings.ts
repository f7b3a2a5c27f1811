/** Address of the crash-report service, set at build time; without one nothing is ever reported. */
export const CRASH_SERVICE_ADDRESS: string = import.meta.env.VITE_CRASH_SERVICE_ADDRESS ?? '';

/** Messages of errors that are never reported: a lost network is no fault of the program. */
export const IGNORED_NETWORK_ERRORS = [
  'INTERNET_DISCONNECTED',
  'NETWORK_CHANGED',
  'NAME_NOT_RESOLVED',
  'CONNECTION_REFUSED',
  'CONNECTION_RESET',
  'CONNECTION_ABORTED',
  'CONNECTION_TIMED_OUT',
  'CONNECTION_CLOSED',
  'NETWORK_ACCESS_DENIED',
  'NETWORK_IO_SUSPENDED',
  'TIMED_OUT',
  'ADDRESS_UNREACHABLE',
  'PROXY_CONNECTION_FAILED',
  'QUIC_PROTOCOL_ERROR',
  'QUIC_HANDSHAKE_FAILED',
].map((name) => new RegExp(`^net::ERR_${name}$`));
