import type { Foundation } from '@core/foundation';
import { z } from 'zod';

const lineOfPage = z.tuple([z.string(), z.array(z.unknown()).catch([])]);

/** Lets the front end add its lines to the log. */
export function setUpLogging({ registry, logger }: Pick<Foundation, 'registry' | 'logger'>): void {
  for (const level of ['error', 'warn', 'info'] as const) {
    registry.on(`log:${level}`, lineOfPage, ([message, values]) =>
      logger[level](`[Renderer] ${message}`, ...values),
    );
  }
}
