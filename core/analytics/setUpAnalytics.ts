import type { Foundation } from '@core/foundation';
import { registerAnalyticsOperations } from './analyticsOperations';
import { createWindowFigures } from './windowFigures';

/** The pilot's say about usage figures, and those of the front end and the first window. */
export function setUpAnalytics(foundation: Foundation) {
  const windowFigures = createWindowFigures(foundation);
  registerAnalyticsOperations(foundation.registry, { ...foundation, windowFigures });
  return windowFigures;
}
