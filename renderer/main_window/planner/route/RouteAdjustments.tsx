/*
 * Renders one line of badges and notes from the store's route source and notes and from the count
 * of trimmed words that the caller passes in.
 */
import { Badge } from '@app/ui/Badge';
import { useTranslation } from 'react-i18next';
import { usePlanBuilderStore } from '../usePlanBuilderStore';

/** Where the route came from, and what was changed in it on its way into the planner. */
export function RouteAdjustments({ trimmedCount }: { trimmedCount: number }) {
  const { t } = useTranslation();
  const source = usePlanBuilderStore((state) => state.routeSource);
  const notes = usePlanBuilderStore((state) => state.routeNotes);
  const isAdjusted = notes.length > 0 || trimmedCount > 0;
  // Returning null instead of an empty paragraph matters to RouteSection, whose wrapper hides
  // itself only when it has no children.
  if (!source && !isAdjusted) return null;

  // A part with nothing to say is falsy here and is filtered out before the join, so it leaves no
  // stray comma.
  const parts = [
    source && t('planBuilder.routeFromPilot'),
    trimmedCount > 0 && t('planBuilder.adjustments.speedLevel', { count: trimmedCount }),
    ...notes.map(({ kind, text }) => t(`planBuilder.adjustments.${kind}`, { name: text })),
  ];
  return (
    <p className="text-xs text-muted-foreground">
      {source && (
        <Badge variant={source === 'vatsim' ? 'success' : 'blue'} className="mr-1.5">
          {source.toUpperCase()}
        </Badge>
      )}
      {isAdjusted && (
        <Badge variant="secondary" className="mr-1.5">
          {t('planBuilder.adjusted')}
        </Badge>
      )}
      {parts.filter(Boolean).join(t('common.comma'))}
    </p>
  );
}
