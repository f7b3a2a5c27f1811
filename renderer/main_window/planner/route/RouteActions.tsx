/*
 * Offers three buttons that work on the planner's shared store: one copies the route, one empties
 * it, and one leaves it to the caller to find a new one. Clearing keeps the state from before and
 * shows a toast with an undo, which puts back either the whole draft or just the text, depending
 * on whether the store's edit counter has moved since. The toast is tied to the two airports of
 * that moment. The same store decides which buttons can be pressed.
 */
import { Button } from '@app/ui/Button';
import { copyText } from '@app/ui/copyText';
import { IconButton } from '@app/ui/IconButton';
import { Spinner } from '@app/ui/Spinner';
import { Copy, Eraser, Waypoints } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { toast } from 'sonner';
import { dismissOnce } from '../dismissOnce';
import type { PlanBuilderState } from '../planBuilderState';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { routeStringWithEndpoints } from './routeStringWithEndpoints';

/** Passes the route on, clears it, or has it found. */
export function RouteActions({ onAutoRoute }: { onAutoRoute: () => void }) {
  const { t } = useTranslation();
  const hasText = usePlanBuilderStore((state) => state.routeText !== '');
  // The selector yields a boolean and not the text, so further typing does not render the buttons
  // again as long as the answer stays the same.
  const canCopy = usePlanBuilderStore((state) => wholeRoute(state) !== '');
  const hasEnds = usePlanBuilderStore(
    (state) => state.departure !== null && state.arrival !== null,
  );
  const autoRouting = usePlanBuilderStore((state) => state.autoRouting);

  const clear = () => {
    // This object keeps the text, runways and procedures as they were, because the store replaces
    // its state on a change. The actions taken from it still write to the live store.
    const before = usePlanBuilderStore.getState();
    before.setRouteText('');
    // Read after setRouteText, since clearing may itself move the counter. With the earlier value,
    // undo could take the clearing for a later change by the pilot.
    const { edits } = usePlanBuilderStore.getState();
    const undo = () => {
      // What the pilot has changed since then stays.
      if (usePlanBuilderStore.getState().edits === edits) before.restoreDraft(before);
      else before.setRouteText(before.routeText);
    };
    const action = { label: t('common.undo'), onClick: undo };
    const message = toast(t('planBuilder.routeCleared'), { action });
    // The route of this flight is not for another one.
    const isOtherFlight = ({ departure, arrival }: PlanBuilderState) =>
      departure?.icao !== before.departure?.icao || arrival?.icao !== before.arrival?.icao;
    // Airports are compared by their codes alone: another runway at LEMD keeps the undo, while
    // swapping EDDB and LEMD ends it.
    dismissOnce(message, usePlanBuilderStore, isOtherFlight);
  };

  return (
    <div className="flex shrink-0 items-center gap-1">
      <IconButton
        size="icon-xs"
        label={t('planBuilder.copy')}
        disabled={!canCopy}
        onClick={() => void copyText(wholeRoute(usePlanBuilderStore.getState()), 'flight_plan')}
      >
        <Copy />
      </IconButton>
      <IconButton size="icon-xs" label={t('planBuilder.clear')} disabled={!hasText} onClick={clear}>
        <Eraser />
      </IconButton>
      <Button
        size="xs"
        className="min-w-26"
        disabled={!hasEnds || autoRouting}
        onClick={onAutoRoute}
      >
        {autoRouting ? <Spinner className="size-3.5" /> : <Waypoints className="size-3.5" />}
        {t(autoRouting ? 'planBuilder.autoRouting' : 'planBuilder.autoRoute')}
      </Button>
    </div>
  );
}

/** The route with its airports, runways and procedures. */
const wholeRoute = ({ departure, arrival, routeText }: PlanBuilderState): string =>
  routeStringWithEndpoints(
    routeText,
    departure && { ...departure, procedure: departure.sid?.name },
    arrival && { ...arrival, procedure: arrival.star?.name },
  );
