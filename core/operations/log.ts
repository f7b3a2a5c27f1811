import type { OperationRegistry } from '@core/bridge/registry';
import type { Logger } from '@core/logging/logger';

/** Lines that the front end adds to the log. */
export function registerLogOperations(registry: OperationRegistry, logger: Logger): void {
  for (const level of ['error', 'warn', 'info'] as const) {
    registry.on(`log:${level}`, (_context, message, values) =>
      logger[level](`[Renderer] ${message}`, ...(Array.isArray(values) ? values : [])),
    );
  }
}
