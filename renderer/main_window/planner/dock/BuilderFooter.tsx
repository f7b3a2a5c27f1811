/*
 * Shows where the plan was saved and offers what can be done with it. Most of its state lives in
 * the builder store, but whether the profile is open lives in the map store. Buttons that need a
 * resolved route follow the ready prop, whereas setting the start needs only a departure.
 */
import { useMapStore } from '@app/stores/useMapStore';
import { Button } from '@app/ui/Button';
import { ChartArea, CircleCheck, PlaneTakeoff } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import type { MarkVisit } from '../useBuilderVisitTracking';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { SavePlanButton } from './SavePlanButton';
import { ViewPlanButton } from './ViewPlanButton';

/** While a changed route is looked up, which takes no time to speak of, a button does not fade. */
const STEADY = 'transition-[color,background-color,opacity] disabled:delay-300';

interface BuilderFooterProps {
  /** The route is resolved. */
  ready: boolean;
  /**
   * Told here when the start is set, and passed on to the save button.
   */
  markVisit: MarkVisit;
}

/** What becomes of the plan: its profile, its place on the map, the flight's start, and a file. */
export function BuilderFooter({ ready, markVisit }: BuilderFooterProps) {
  const { t } = useTranslation();
  // Null hides the line above the buttons. Otherwise only the last part of the path is shown, with
  // the whole as its title: both C:\Plans\trip.pln and /home/Plans/trip.pln read trip.pln.
  const savedPath = usePlanBuilderStore((state) => state.savedPath);
  // Selects a boolean, so that a change within the departure, such as its runway, does not render
  // the footer again.
  const hasDeparture = usePlanBuilderStore((state) => state.departure !== null);
  const showOnMap = usePlanBuilderStore((state) => state.showOnMap);
  const chooseMap = usePlanBuilderStore((state) => state.chooseMap);
  // Handed over only while the route is ready. Until then the view button gets undefined in its
  // place.
  const draw = () => {
    chooseMap();
    showOnMap();
  };
  const startAtDeparture = usePlanBuilderStore((state) => state.startAtDeparture);
  // The label, the pressed state and the next value all come from this one flag, so they also
  // agree when the strip is opened or closed elsewhere.
  const isProfileOpen = useMapStore((state) => state.profileStripOpen);
  const setProfileOpen = useMapStore((state) => state.setProfileStripOpen);
  const profileLabel = t(isProfileOpen ? 'profile.hide' : 'profile.show');

  return (
    <footer className="flex shrink-0 flex-col gap-1 border-t px-2 py-1.5">
      {savedPath && (
        <p title={savedPath} className="flex items-center gap-1.5 px-1 text-xs text-success">
          <CircleCheck aria-hidden className="size-3.5 shrink-0" />
          <span className="truncate">
            {t('planBuilder.savedAs', { file: savedPath.split(/[/\\]/).at(-1) ?? savedPath })}
          </span>
        </p>
      )}
      <div className="flex items-center gap-0.5">
        <Button
          variant="ghost"
          size="xs"
          className={STEADY}
          aria-pressed={isProfileOpen}
          tooltip={profileLabel}
          disabled={!ready}
          onClick={() => setProfileOpen(!isProfileOpen)}
        >
          <ChartArea className="size-3.5" />
          <span className="max-sm:hidden">{t('planBuilder.profileShort')}</span>
        </Button>
        <ViewPlanButton onDraw={ready ? draw : undefined} />
        <Button
          variant="ghost"
          size="xs"
          className="ml-auto"
          tooltip={t('planBuilder.setStart')}
          disabled={!hasDeparture}
          onClick={() => {
            startAtDeparture();
            markVisit({ startSet: true });
          }}
        >
          <PlaneTakeoff className="size-3.5" />
          <span className="max-sm:hidden">{t('planBuilder.setStart')}</span>
        </Button>
        <SavePlanButton ready={ready} markVisit={markVisit} />
      </div>
    </footer>
  );
}
