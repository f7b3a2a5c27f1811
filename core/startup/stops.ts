import { toError } from '@common/text/errors';
import type { Logger } from '@core/logging/logger';

/** Remembers how the parts of the program end, and ends them with it. */
export function createStops(logger: Pick<Logger, 'error'>) {
  let stops: (() => unknown)[] = [];

  return {
    /** Passes the feature on. One that answers `stop` is ended when the program quits. */
    untilQuit<Feature extends object & { stop?: () => unknown }>(feature: Feature): Feature {
      if (feature.stop) stops.push(feature.stop);
      return feature;
    },

    /** Ends the last first: it may need those before it. One that fails doesn't keep the others. */
    stopAll(): void {
      const inOrder = stops.toReversed();
      stops = [];
      for (const stop of inOrder) {
        try {
          stop();
        } catch (error) {
          logger.error('A part of the program did not end properly', toError(error));
        }
      }
    },
  };
}
