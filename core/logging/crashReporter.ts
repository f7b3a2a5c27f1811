import type { Fetch } from '@core/http/outsideFetch';
import { createLogForwardFilter } from './logForwarding';
import type { LogLevel } from './logger';

/** What is sent along with a report. */
export interface CrashDetails {
  /** Reports with the same fingerprint are grouped together. */
  fingerprint?: string[];
  tags?: Record<string, string>;
  extra?: Record<string, unknown>;
  contexts?: Record<string, Record<string, unknown>>;
}

export interface Breadcrumb {
  category: string;
  message: string;
  level: 'info' | 'warning';
  data?: Attributes;
}

type Attributes = Record<string, string | number | boolean>;
export type AddAttributes = (attributes: Attributes) => void;

export interface CrashServiceSettings {
  address: string;
  appVersion: string;
  /** The newest lines of the log, attached to each report. */
  readLogTail: () => string | null;
  fetch: Fetch;
}

/** The crash-report client. It sends nothing before `start`, nor in builds without a service. */
export type CrashReporter = ReturnType<typeof createCrashReporter>;

export function createCrashReporter() {
  let service: typeof import('./crashService') | null = null;
  const filterLogLine = createLogForwardFilter();

  return {
    async start(settings: CrashServiceSettings): Promise<void> {
      const loaded = await import('./crashService');
      loaded.connect(settings);
      service = loaded;
    },

    captureException(error: Error, details: CrashDetails = {}): void {
      service?.captureException(error, details);
    },

    captureMessage(message: string, level: 'warning' | 'error', details: CrashDetails = {}): void {
      service?.captureMessage(message, { ...details, level });
    },

    /** Whatever is reported while `run` runs carries the details. */
    withDetails<T>(details: CrashDetails, run: () => T): T {
      return service ? service.withDetails(details, run) : run();
    },

    setTag(name: string, value: string): void {
      service?.setTag(name, value);
    },

    setContext(name: string, context: Record<string, unknown>): void {
      service?.setContext(name, context);
    },

    setUserId(id: string): void {
      service?.setUser({ id });
    },

    addBreadcrumb(breadcrumb: Breadcrumb): void {
      service?.addBreadcrumb(breadcrumb);
    },

    /** Times `run` as a span, to which it can add what it learns. */
    async timeSpan<T>(
      span: { name: string; op: string },
      run: (addAttributes: AddAttributes) => Promise<T>,
    ): Promise<T> {
      const timed = service?.startInactiveSpan(span);
      try {
        return await run((attributes) => timed?.setAttributes(attributes));
      } finally {
        timed?.end();
      }
    },

    /** Adds figures to the service's log stream that are no line of the log. */
    logFigures(message: string, attributes: Attributes): void {
      service?.logger.info(message, attributes);
    },

    /** Adds a warning or error line of the log to the service's log stream. */
    forwardLogLine(level: LogLevel, values: unknown[]): void {
      if (!service) return;
      const line = filterLogLine(level, values);
      if (line) service.logger[line.level](line.message, line.attributes);
    },
  };
}
