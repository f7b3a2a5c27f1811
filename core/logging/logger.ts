type LogCall = (message: string, ...values: unknown[]) => void;

export interface LogLevels {
  info: LogCall;
  warn: LogCall;
  error: LogCall;
  debug: LogCall;
}

/** The back end's log. Each scope puts its name before the message. */
export interface Logger extends LogLevels {
  main: LogLevels;
  data: LogLevels;
  ipc: LogLevels;
  security: Omit<LogLevels, 'debug'>;
  launcher: LogLevels;
  tracker: LogLevels;
  addon: LogLevels;
}
