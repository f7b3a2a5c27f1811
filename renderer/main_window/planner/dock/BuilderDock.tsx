/*
 * Lays out the planner's column as a rail, at half height or in full, with the explore panel
 * inside or beside it. The builder store holds the wanted shape and the explore tab, while the
 * panel mode store can force the column to fold and says where explore goes. The sheet with
 * header, summary, sections and footer stays mounted in an Activity through all of these shapes.
 * Aircraft performance and fuel figures come from the caller and are only handed down.
 */
import { useLoadingStatus } from '@app/queries/useAppFacts';
import { cn } from '@app/ui/cn';
import { Panel } from '@app/ui/Panel';
import { raiseDockedPanel } from '@app/ui/panels/raiseDockedPanel';
import { useMustFold, usePanelModeStore } from '@app/ui/panels/usePanelModeStore';
import { ScrollArea } from '@app/ui/ScrollArea';
import { Activity, memo } from 'react';
import { useTranslation } from 'react-i18next';
import { ArrivalSection } from '../ends/ArrivalSection';
import { DepartureSection } from '../ends/DepartureSection';
import { ExplorePanel } from '../explore/ExplorePanel';
import type { PlannerPerformance } from '../performance/usePlannerPerformance';
import { useBuilderProcedures } from '../procedures/useBuilderProcedures';
import { RouteSection } from '../route/RouteSection';
import type { MarkVisit } from '../useBuilderVisitTracking';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { useSteadyResolution } from '../useSteadyResolution';
import { BuilderFooter } from './BuilderFooter';
import { BuilderHeader } from './BuilderHeader';
import { BuilderRail } from './BuilderRail';
import { PlanFuelCard } from './PlanFuelCard';
import { PlanLight } from './PlanLight';
import { PlanSummary } from './PlanSummary';
import type { PlanFuel } from './usePlanFuel';

/**
 * BuilderDock is memoised, so a caller that passes a new object or function on each render makes
 * the whole dock render again.
 */
interface BuilderDockProps {
  performance: PlannerPerformance;
  fuel: PlanFuel;
  markVisit: MarkVisit;
}

/** The open planner: a column beside the map, and the explore panel beside that or in its place. */
export const BuilderDock = memo(function BuilderDock(props: BuilderDockProps) {
  const { t } = useTranslation();
  const panel = usePlanBuilderStore((state) => state.panel);
  const setPanel = usePlanBuilderStore((state) => state.setPanel);
  const explore = usePlanBuilderStore((state) => state.explore);
  const setExplore = usePlanBuilderStore((state) => state.setExplore);
  const isExploreInline = usePanelModeStore((state) => state.inlineExplore);
  // A folded planner decides by them too: what nobody holds is forgotten, and would be read each minute.
  useBuilderProcedures();
  const activatePanel = usePanelModeStore((state) => state.activatePanel);
  const mustFold = useMustFold('planner');

  // A forced fold is never written to the store, so the pilot's own choice of panel survives it.
  const isFolded = panel === 'rail' || mustFold;
  // With 'half' both flags are false: the column is as wide as in full, but items-start lets it be
  // only as tall as its content, and the profile inset mark is left off.
  const isFull = panel === 'full' && !isFolded;
  // One element for two places: inline it takes the room of the sheet, docked it stands beside the
  // column. Folding drops it but leaves the tab in the store, so it is there again after
  // unfolding. Its local state does not outlive that.
  const explorePanel = explore && !isFolded && (
    <ExplorePanel
      tab={explore}
      aircraftClass={props.performance.cls}
      docked={!isExploreInline}
      className={isExploreInline ? 'flex-1 rounded-none border-0 shadow-none' : 'z-31 w-80'}
      onRandomArrival={(randomArrival) => props.markVisit({ randomArrival })}
      onClose={() => setExplore(null)}
    />
  );

  return (
    <div
      className={cn(
        'pointer-events-none absolute top-(--map-panel-top,4rem) bottom-4 flex gap-2 *:pointer-events-auto',
        isFull ? 'left-13' : 'left-2 items-start sm:left-4',
      )}
    >
      <Panel
        data-map-dock="left"
        {...(isFull && { 'data-map-profile-inset': '' })}
        data-testid="planner-dock"
        aria-label={t('planBuilder.title')}
        onPointerDownCapture={raiseDockedPanel}
        className={cn(
          'z-31 max-h-full data-raised:z-32',
          isFolded ? 'w-12' : 'w-104 max-w-[calc(75vw-7rem)] max-sm:max-w-[calc(100vw-8rem)]',
        )}
      >
        {isFolded && (
          <BuilderRail
            onExpand={() => {
              // Only a stored 'rail' is replaced. If the panel is 'half' and mustFold alone has
              // folded it, 'half' stays and shows again as soon as mustFold is false.
              activatePanel('planner');
              if (panel === 'rail') setPanel('full');
            }}
          />
        )}
        {isExploreInline && explorePanel}
        {/* Out of sight it keeps what the pilot has opened and typed in it, but leaves the map alone. */}
        <Activity mode={isFolded || (isExploreInline && explorePanel) ? 'hidden' : 'visible'}>
          <div className="flex min-h-0 flex-1 flex-col">
            <PlanSheet {...props} />
          </div>
        </Activity>
      </Panel>
      {!isExploreInline && explorePanel}
    </div>
  );
});

function PlanSheet({ performance, fuel, markVisit }: BuilderDockProps) {
  // Supplies the lists to the sections. While the sheet is hidden this subscription is off, and
  // the one in BuilderDock holds the data.
  const procedures = useBuilderProcedures();
  // Half height leaves out the scroll area altogether. Unlike folding, this unmounts the sections,
  // and what they keep in local state is lost.
  const isHalf = usePlanBuilderStore((state) => state.panel === 'half');
  // Both are asked for, as either alone would not do: the footer's profile and map buttons need a
  // result that belongs to a finished lookup.
  const isReady = usePlanBuilderStore(
    ({ status, result }) => status === 'ready' && result !== null,
  );
  const resolution = useSteadyResolution();
  // Null until the status has arrived, and also when it names no sources. The header and the route
  // section have to cope with that.
  const navCycle = useLoadingStatus().data?.status?.sources?.global.cycle ?? null;
  const { distanceNm, enRouteMinutes, wind } = fuel;

  return (
    <>
      <BuilderHeader navCycle={navCycle} />
      <PlanSummary
        aircraft={performance.aircraft}
        distanceNm={distanceNm}
        enRouteMinutes={enRouteMinutes}
        awaitsWinds={wind === 'loading'}
        fuelCard={<PlanFuelCard performance={performance} {...fuel} />}
      />
      {!isHalf && (
        <ScrollArea className="flex-1 overflow-x-hidden pr-1 pl-3 [scrollbar-gutter:stable]">
          <DepartureSection sids={procedures.sids} />
          <ArrivalSection stars={procedures.stars} approaches={procedures.approaches} />
          <RouteSection navCycle={navCycle} markVisit={markVisit} />
          {resolution && enRouteMinutes !== null && (
            <PlanLight resolution={resolution} enRouteMinutes={enRouteMinutes} />
          )}
        </ScrollArea>
      )}
      <BuilderFooter ready={isReady} markVisit={markVisit} />
    </>
  );
}
