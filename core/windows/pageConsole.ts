import type { Logger } from '@core/logging/logger';
import type { WebContents } from 'electron';

const LOG_LEVELS = { error: 'error', warning: 'warn', info: 'info', debug: 'debug' } as const;

/** Adds what the page writes to its console to the log: in packaged builds only what is wrong. */
export function logPageConsole(page: WebContents, logger: Logger, isPackaged: boolean): void {
  page.on('console-message', ({ level, message, sourceId, lineNumber }) => {
    if (isPackaged && level !== 'error' && level !== 'warning') return;
    const source = sourceId ? ` (${sourceId}:${lineNumber})` : '';
    logger[LOG_LEVELS[level]](`[Renderer Console] ${message}${source}`);
  });
}
