import type { PlanBuilderState } from '../planBuilderState';

/** Whether the route is still the one that the automatic router found, for reasons that are known. */
export const isAutoRouted = ({
  routeText,
  autoRoutedText,
  decidedFor,
}: Pick<PlanBuilderState, 'routeText' | 'autoRoutedText' | 'decidedFor'>): boolean =>
  routeText !== '' && routeText === autoRoutedText && Boolean(decidedFor.search);
