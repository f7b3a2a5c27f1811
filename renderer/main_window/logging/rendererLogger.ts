import { captureException } from '@sentry/react';

type Log = (message: string, ...values: unknown[]) => void;

interface ScopedLogger {
  info: Log;
  warn: Log;
  error: Log;
  debug: Log;
}

/** Sends the first error among the values to crash reporting, which is silent unless allowed. */
function captureLoggedError(scope: string, message: string, values: unknown[]): void {
  const error = values.find((value) => value instanceof Error);
  if (error) captureException(error, { tags: { scope }, extra: { msg: message } });
}

/** The page's console is the sink: the back end copies its lines into the log file. */
function createLogger(scope: string, prefix: string): ScopedLogger {
  return {
    info: (message, ...values) => console.info(prefix + message, ...values),
    warn: (message, ...values) => console.warn(prefix + message, ...values),
    debug: (message, ...values) => console.debug(prefix + message, ...values),
    error(message, ...values) {
      console.error(prefix + message, ...values);
      captureLoggedError(scope, message, values);
    },
  };
}

function scopedLogger(name: string): ScopedLogger {
  return createLogger(name.toLowerCase(), `[${name}] `);
}

export const rendererLogger = {
  ...createLogger('renderer', ''),
  renderer: scopedLogger('Renderer'),
  map: scopedLogger('Map'),
  flight: scopedLogger('Flight'),
  weather: scopedLogger('Weather'),
};
