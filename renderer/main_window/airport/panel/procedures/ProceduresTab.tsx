/*
 * Shows an airport's procedures in three tabs for departures, arrivals and approaches. The
 * procedures are filtered by the runway the next flight starts from, if the pilot leaves that
 * switch on, and then grouped by name into rows. The tab, the open group and the switch are local
 * state, whereas the procedure drawn on the map is kept in the app store by the rows themselves.
 * Charts are asked for once the approach tab is chosen.
 */
import { startKind } from '@app/airport/start/startPlace';
import { useAirportProcedures } from '@app/queries/useAirportProcedures';
import { useFaaCharts } from '@app/queries/useFaaCharts';
import { useAppStore } from '@app/stores/useAppStore';
import { EmptyState } from '@app/ui/EmptyState';
import { Spinner } from '@app/ui/Spinner';
import { Switch } from '@app/ui/Switch';
import { Tabs, TabsContent, TabsList, TabsTrigger } from '@app/ui/Tabs';
import { filterProceduresByRunway } from '@common/nav/procedureRunway';
import { runwayKey } from '@common/nav/runwayKey';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import type { AirportTabProps } from '../airportTab';
import { ProcedureGroupRow } from './ProcedureGroupRow';
import { groupProceduresByName } from './procedureGroups';

/**
 * Ids of the tabs, not procedure types: approaches are APP here but APPROACH in the data.
 */
type ListKind = 'SID' | 'STAR' | 'APP';

/** The airport's departures, arrivals and approaches. The one chosen is drawn on the map. */
export function ProceduresTab({ airport }: AirportTabProps) {
  const { t } = useTranslation();
  const { data: procedures, isPending } = useAirportProcedures(airport.id);
  const [kind, setKind] = useState<ListKind>('SID');
  // Holding one name rather than a flag per row means that opening a group closes the one open
  // before.
  const [openName, setOpenName] = useState<string | null>(null);
  // On from the start, but without effect until a start runway is known, which is also when the
  // switch appears.
  const [isRunwayOnly, setIsRunwayOnly] = useState(true);
  const startRunway = useStartRunway(airport.id);
  // Null stands for no airport while another tab is shown. All hooks have to run before the early
  // returns below, so the condition goes into the argument.
  const { data: charts } = useFaaCharts(kind === 'APP' ? airport.id : null);

  if (isPending) {
    return (
      <div className="flex justify-center p-8">
        <Spinner />
      </div>
    );
  }
  // Missing data is treated like three empty lists and ends in the empty state.
  const { sids = [], stars = [], approaches = [] } = procedures ?? {};
  // Counted before the runway filter. An airport with procedures but none for the chosen runway
  // still gets its tabs, along with the switch to widen the list.
  if (sids.length + stars.length + approaches.length === 0) {
    return <EmptyState title={t('procedures.noData')} />;
  }
  const groupsOf = (list: typeof sids) =>
    groupProceduresByName(filterProceduresByRunway(list, isRunwayOnly ? startRunway : null));
  // The groups of all three kinds are built whichever tab is open, since each tab label shows its
  // count. That is the number of names, not of variants.
  const lists = [
    { id: 'SID', label: 'SID', groups: groupsOf(sids) },
    { id: 'STAR', label: 'STAR', groups: groupsOf(stars) },
    { id: 'APP', label: t('airportInfo.routeTab.tabApproach'), groups: groupsOf(approaches) },
  ] as const;
  return (
    <Tabs
      value={kind}
      onValueChange={(chosen) => {
        // The tab component hands back a plain string; it can only be one of the ids in lists. The
        // open group is forgotten, so a tab is entered with its groups closed.
        setKind(chosen as ListKind);
        setOpenName(null);
      }}
    >
      <div className="sticky top-0 z-10 bg-popover">
        <TabsList variant="line">
          {lists.map(({ id, label, groups }) => (
            <TabsTrigger key={id} value={id} className="flex-1 px-1">
              {label}
              <span className="text-xs text-muted-foreground">{groups.length}</span>
            </TabsTrigger>
          ))}
        </TabsList>
        {startRunway && (
          // biome-ignore lint/a11y/noLabelWithoutControl: the switch is one
          <label className="flex h-8 items-center justify-end gap-2 pr-2 text-xs">
            {t('airportInfo.routeTab.onlyRunway', { rwy: startRunway })}
            <Switch checked={isRunwayOnly} onCheckedChange={setIsRunwayOnly} />
          </label>
        )}
      </div>
      {lists.map(({ id, groups }) => (
        <TabsContent key={id} value={id} tabIndex={-1} className="pt-1 pr-1 pb-3 pl-2">
          {groups.length === 0 && (
            <EmptyState
              title={
                id === 'APP'
                  ? t('airportInfo.routeTab.noneApproaches')
                  : t('airportInfo.routeTab.noneAvailable', { type: `${id}s` })
              }
            />
          )}
          {groups.map((group) => (
            <ProcedureGroupRow
              key={group.name}
              icao={airport.id}
              group={group}
              charts={id === 'APP' ? charts?.charts : undefined}
              isOpen={group.name === openName}
              onOpenChange={(isOpen) => setOpenName(isOpen ? group.name : null)}
            />
          ))}
        </TabsContent>
      ))}
    </Tabs>
  );
}

/** Where the next flight starts, if that is a runway of this airport. */
function useStartRunway(icao: string): string | null {
  // The airport must match exactly and the start must be a runway end; a gate or another airport
  // gives null. The name is turned into a key, which serves both the filter and the switch label.
  const start = useAppStore((state) => state.startPosition);
  const isHere = start?.airport === icao && startKind(start) === 'runwayEnd';
  return isHere ? runwayKey(start.name) : null;
}
