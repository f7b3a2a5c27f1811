import type { PlanBuilderState } from '../planBuilderState';

/** The words of a route text. */
export const routeTokens = (text: string): string[] =>
  text
    .toUpperCase()
    .split(/[\s,;]+/)
    .filter((word) => word !== '');

/** Whether the route is still the one that the automatic router found. */
export const isAutoRouted = ({
  routeText,
  autoRoutedText,
}: Pick<PlanBuilderState, 'routeText' | 'autoRoutedText'>): boolean =>
  routeText !== '' && routeText === autoRoutedText;
