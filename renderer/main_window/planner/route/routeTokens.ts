import type { PlanBuilderState } from '../planBuilderState';

/** The words of a route text. */
export const routeTokens = (text: string): string[] =>
  text
    .toUpperCase()
    .split(/[\s,;]+/)
    .filter((word) => word !== '');

/** Whether the route is still the one that the automatic router found, for reasons that are known. */
export const isAutoRouted = ({
  routeText,
  autoRoutedText,
  decidedFor,
}: Pick<PlanBuilderState, 'routeText' | 'autoRoutedText' | 'decidedFor'>): boolean =>
  routeText !== '' && routeText === autoRoutedText && Boolean(decidedFor.search);
