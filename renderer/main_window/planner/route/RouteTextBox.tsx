/*
 * Binds a text area to the route text in the store. Typing writes each change straight back, while
 * a paste is first read as a whole flight and falls back to plain insertion if it is none. Both
 * ways report a typed route.
 */
import { cachedAirportList } from '@app/queries/useAirportList';
import { Textarea } from '@app/ui/Textarea';
import { useLayoutEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import type { MarkVisit } from '../useBuilderVisitTracking';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { isAutoRouted } from './isAutoRouted';
import { readWholeRoute } from './readWholeRoute';

/** The route as text. A pasted one that names its airports brings them along. */
export function RouteTextBox({ markVisit }: { markVisit: MarkVisit }) {
  const { t } = useTranslation();
  const routeText = usePlanBuilderStore((state) => state.routeText);
  const setRouteText = usePlanBuilderStore((state) => state.setRouteText);
  const box = useRef<HTMLTextAreaElement>(null);
  // A layout effect runs once the new value is in the DOM and before the browser paints, so the
  // selection covers the new text and the pilot never sees it unselected.
  useLayoutEffect(() => {
    // Read here and not through selectors, so a change of isTyping alone does not run the effect.
    // The comparison with routeText skips a render that the store has already moved past.
    const plan = usePlanBuilderStore.getState();
    // A pilot who is about to type a route replaces the one that was found meanwhile.
    const isFound = plan.routeText === routeText && isAutoRouted(plan) && !plan.isTyping;
    if (isFound && document.activeElement === box.current) box.current?.select();
  }, [routeText]);
  return (
    <Textarea
      ref={box}
      aria-label={t('planBuilder.sections.enroute')}
      className="identifier field-sizing-content max-h-31 min-h-13 text-xs leading-4.5 tracking-wide uppercase placeholder:font-sans placeholder:tracking-normal placeholder:normal-case"
      placeholder={t('planBuilder.routePlaceholder')}
      spellCheck={false}
      value={routeText}
      onPaste={(event) => {
        const flight = readWholeRoute(event.clipboardData.getData('text'), cachedAirportList());
        if (!flight) return;
        // Otherwise the browser would insert the clipboard text as well, and the change that
        // follows would overwrite the planned route.
        event.preventDefault();
        usePlanBuilderStore.getState().planFlight(flight);
        markVisit({ route: 'typed' });
      }}
      onChange={({ target }) => {
        setRouteText(target.value, true);
        markVisit({ route: 'typed' });
      }}
    />
  );
}
