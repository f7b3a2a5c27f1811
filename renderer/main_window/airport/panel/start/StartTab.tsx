/*
 * Brings together the gates, runways and helipads of an airport under one tab for each kind that
 * it has. The counts decide which tabs are offered and whether a search box appears, while
 * useStartTab supplies the shown kind, the search text and the current start. Only the list of the
 * shown kind is rendered, and it does its own filtering with the shared search text.
 */
import { runwaysWithWater } from '@app/airport/start/runwaysWithWater';
import type { StartKind } from '@app/airport/start/startPlace';
import type { LabelKey } from '@app/locales/localeTable';
import { EmptyState } from '@app/ui/EmptyState';
import { moveRowFocus } from '@app/ui/moveRowFocus';
import { Tabs, TabsContent, TabsList, TabsTrigger } from '@app/ui/Tabs';
import { useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import type { AirportTabProps } from '../airportTab';
import { GateList } from './GateList';
import { HelipadList } from './HelipadList';
import { RunwayStartList } from './RunwayStartList';
import { StartSearchBox } from './StartSearchBox';
import { useStartTab } from './useStartTab';

/** Shorter lists are seen at a glance. */
const SEARCHED_ABOVE = 8;

/**
 * The Record type makes the compiler ask for a label as soon as StartKind gains a member.
 */
const KIND_LABELS: Record<StartKind, LabelKey> = {
  stand: 'airportInfo.tabs.gates',
  runwayEnd: 'airportInfo.tabs.runways',
  helipad: 'airportInfo.tabs.helipads',
};

/** Every place of the airport where the next flight can start. */
export function StartTab({ airport }: AirportTabProps) {
  const { t } = useTranslation();
  const { startupLocations: gates, helipads } = airport;
  const runways = useMemo(() => runwaysWithWater(airport), [airport]);
  // The order of the keys is the order of the tabs. These are the full counts, not those of the
  // matches, so the search box stays while the pilot types: 9 gates show it, 8 do not.
  const counts = { stand: gates.length, runwayEnd: runways.length, helipad: helipads.length };
  // Kinds without a place are left out; a single remaining kind needs no tab bar.
  const kinds = (Object.keys(counts) as StartKind[]).filter((kind) => counts[kind] > 0);
  const { tabRef, kind, setKind, search, setSearch, start } = useStartTab(airport, kinds);
  // Has to follow the hooks above, which must run on each render.
  if (!kind) return <EmptyState title={t('airportInfo.noStartPositions')} />;

  // The shared props of the gate and helipad lists. The index falls back to null when there is no
  // start; the runway list takes the whole start instead, because its options edit it.
  const list = { search, selectedIndex: start?.index ?? null };
  return (
    <Tabs
      ref={tabRef}
      value={kind}
      onValueChange={(chosen) => setKind(chosen as StartKind)}
      onKeyDown={moveRowFocus}
    >
      <div className="sticky top-0 z-10 flex flex-col gap-2 bg-popover pt-2 pr-1 pb-1 pl-3 empty:hidden">
        {kinds.length > 1 && (
          <TabsList>
            {kinds.map((offered) => (
              <TabsTrigger key={offered} value={offered} className="px-1">
                {t(KIND_LABELS[offered])}
                <span className="text-xs">{counts[offered]}</span>
              </TabsTrigger>
            ))}
          </TabsList>
        )}
        {counts[kind] > SEARCHED_ABOVE && <StartSearchBox text={search} onChange={setSearch} />}
      </div>
      <TabsContent value={kind} tabIndex={-1} className="pt-1 pr-1 pb-3 pl-3">
        {kind === 'stand' && <GateList gates={gates} {...list} />}
        {kind === 'runwayEnd' && (
          <RunwayStartList runways={runways} search={search} start={start} />
        )}
        {kind === 'helipad' && <HelipadList helipads={helipads} {...list} />}
      </TabsContent>
    </Tabs>
  );
}
