/*
 * Shows the loaded plan as a row of chips that can be scrolled, picked and cleared. The plan from
 * the store is turned into chips, and a picked chip goes back to the store as the selected
 * waypoint index. That index marks the chip and scrolls it into the middle, so a selection made
 * elsewhere moves the row too. Clearing takes the plan off the map and raises a notice whose undo
 * brings it back.
 */
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import { useMapStore } from '@app/stores/useMapStore';
import { IconButton } from '@app/ui/IconButton';
import { moveRowFocus } from '@app/ui/moveRowFocus';
import { useRowList } from '@app/ui/useRowList';
import { ChevronFirst, ChevronLast, ChevronLeft, ChevronRight, Mountain, X } from 'lucide-react';
import { useEffect, useMemo, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { toast } from 'sonner';
import { clearFlightPlanWithUndo } from './clearFlightPlanWithUndo';
import { dismissOnce } from './dismissOnce';
import { usePlanActions } from './map/planActions';
import { RouteChipButton } from './RouteChipButton';
import { type RouteChip, routeChips } from './routeChips';
import { useChipScroll } from './useChipScroll';
import { usePlanBuilderStore } from './usePlanBuilderStore';

/** The plan on the map, from its departure to its arrival, in one row. */
export function FlightPlanBar() {
  const isShown = useFlightPlanStore((state) => state.showFlightPlanBar);
  const plan = useFlightPlanStore((state) => state.fmsData);
  // Without a plan this is null and the bar is not drawn. The chips are built again when the plan
  // object changes, not when a waypoint is selected.
  const chips = useMemo(() => plan && routeChips(plan), [plan]);
  const isPlanning = usePlanBuilderStore((state) => state.isOpen);
  if (isShown && chips) return <ChipBar chips={chips} />;
  // A plan to come finds its place free, and does not push the planner down under the pointer.
  return isPlanning && <div className="mt-2 h-10" />;
}

function ChipBar({ chips }: { chips: RouteChip[] }) {
  const { showWaypoint } = usePlanActions();
  const { t } = useTranslation();
  const selectedIndex = useFlightPlanStore((state) => state.selectedWaypointIndex);
  const setSelectedWaypoint = useFlightPlanStore((state) => state.setSelectedWaypoint);
  // The two flags disable the buttons of the end that is reached and take the fade away there.
  const { atStart, atEnd, jumpTo, turnPage, rowProps } = useChipScroll();
  const listRef = useRef<HTMLDivElement>(null);

  // Runs after the render that set `aria-pressed`, so the query finds the newly selected chip.
  // Without a selection, or with an index that no chip carries, the row stays where it is. `block:
  // 'nearest'` avoids needless vertical scrolling.
  useEffect(() => {
    if (selectedIndex === null) return;
    listRef.current
      ?.querySelector('[aria-pressed="true"]')
      ?.scrollIntoView({ behavior: 'smooth', inline: 'center', block: 'nearest' });
  }, [selectedIndex]);

  const clear = () => {
    // Read before the plan is cleared: the notice below compares a later plan with these two
    // values.
    const { fileName, simbriefData } = useFlightPlanStore.getState();
    const restore = clearFlightPlanWithUndo();
    // The order matters. With A cleared and B loaded since, undo first clears B, which gives B a
    // notice of its own, and then restores A. The other way round, `clear` would take A off again.
    const undo = () => {
      // A plan that has taken its place can come back in its turn.
      if (useFlightPlanStore.getState().fmsData) clear();
      restore();
    };
    const action = { label: t('common.undo'), onClick: undo };
    // The notice goes early once the store shows a plan with the same file name and the very same
    // briefing object. Undo would have nothing left to bring back then.
    const message = toast(t('flightPlanBar.cleared'), { action });
    // The planner may draw the same flight again, and as it is by now.
    dismissOnce(
      message,
      useFlightPlanStore,
      (shown) =>
        shown.fmsData !== null &&
        shown.fileName === fileName &&
        shown.simbriefData === simbriefData,
    );
  };

  return (
    <div className="pointer-events-auto mx-4 mt-2 flex h-10 max-w-[calc(100%-2rem)] items-center self-start rounded-md border bg-popover px-1 shadow-md">
      <IconButton size="icon-xs" label={t('flightPlanBar.clear')} onClick={clear}>
        <X />
      </IconButton>
      <IconButton
        size="icon-xs"
        label={t('flightPlanBar.jumpToDeparture')}
        disabled={atStart}
        onClick={() => jumpTo('start')}
      >
        <ChevronFirst />
      </IconButton>
      <IconButton
        size="icon-xs"
        label={t('flightPlanBar.scrollBack')}
        disabled={atStart}
        onClick={() => turnPage(-1)}
      >
        <ChevronLeft />
      </IconButton>
      <div
        className="min-w-0 flex-1 cursor-grab overflow-x-auto p-1 [scrollbar-width:none] active:cursor-grabbing"
        style={{ maskImage: fade(atStart, atEnd) }}
        // Browsers make a stop of what scrolls.
        tabIndex={-1}
        {...rowProps}
      >
        <div
          ref={listRef}
          role="toolbar"
          aria-label={t('toolbar.flightPlan')}
          className="flex w-max gap-1 outline-none"
          onKeyDown={moveRowFocus}
          {...useRowList()}
        >
          {chips.map((chip) => (
            <RouteChipButton
              key={`${chip.type} ${chip.waypointIndex} ${chip.id}`}
              chip={chip}
              isActive={chip.waypointIndex !== null && chip.waypointIndex === selectedIndex}
              onClick={() => {
                // A chip without a waypoint index sets null here and so takes the mark off the
                // others. The null check in `isActive` keeps such chips from all lighting up while
                // nothing is selected.
                setSelectedWaypoint(chip.waypointIndex);
                showWaypoint(chip);
              }}
            />
          ))}
        </div>
      </div>
      <IconButton
        size="icon-xs"
        label={t('flightPlanBar.scrollForward')}
        disabled={atEnd}
        onClick={() => turnPage(1)}
      >
        <ChevronRight />
      </IconButton>
      <IconButton
        size="icon-xs"
        label={t('flightPlanBar.jumpToArrival')}
        disabled={atEnd}
        onClick={() => jumpTo('end')}
      >
        <ChevronLast />
      </IconButton>
      <ProfileToggle />
    </div>
  );
}

/**
 * Label and pressed state both follow the flag in the map store, so the button stays right when
 * something else opens or closes the strip.
 */
function ProfileToggle() {
  const { t } = useTranslation();
  const isOpen = useMapStore((state) => state.profileStripOpen);
  const setOpen = useMapStore((state) => state.setProfileStripOpen);
  return (
    <IconButton
      size="icon-xs"
      label={t(isOpen ? 'profile.hide' : 'profile.show')}
      aria-pressed={isOpen}
      onClick={() => setOpen(!isOpen)}
    >
      <Mountain />
    </IconButton>
  );
}

/** Shows at which ends the row goes on. */
function fade(atStart: boolean, atEnd: boolean): string {
  // Scrolled to the end, the pair is 1.5rem and 0px: the left edge fades over 1.5rem and the right
  // one stays sharp. The zero needs its unit, as `calc` cannot subtract a bare number from a
  // percentage.
  const [start, end] = [atStart, atEnd].map((isEnd) => (isEnd ? '0px' : '1.5rem'));
  return `linear-gradient(to right, transparent, black ${start}, black calc(100% - ${end}), transparent)`;
}
