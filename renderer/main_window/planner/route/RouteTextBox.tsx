import { Textarea } from '@app/ui/Textarea';
import { useTranslation } from 'react-i18next';
import type { MarkVisit } from '../useBuilderVisitTracking';
import { usePlanBuilderStore } from '../usePlanBuilderStore';

/** The route as text. It grows with its words, up to a point. */
export function RouteTextBox({ markVisit }: { markVisit: MarkVisit }) {
  const { t } = useTranslation();
  const routeText = usePlanBuilderStore((state) => state.routeText);
  const setRouteText = usePlanBuilderStore((state) => state.setRouteText);
  return (
    <Textarea
      aria-label={t('planBuilder.sections.enroute')}
      className="identifier field-sizing-content max-h-31 min-h-13 text-xs leading-4.5 tracking-wide uppercase placeholder:font-sans placeholder:tracking-normal placeholder:normal-case"
      placeholder={t('planBuilder.routePlaceholder')}
      spellCheck={false}
      value={routeText}
      onChange={({ target }) => {
        setRouteText(target.value);
        markVisit({ route: 'typed' });
      }}
    />
  );
}
