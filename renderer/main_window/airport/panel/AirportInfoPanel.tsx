/*
 * Shows the selected airport in a panel docked at the right of the map, either in full or as a
 * narrow rail with only its identifier. The outer component renders nothing without an airport, so
 * the inner one and its hooks can count on having one. The open tab comes from useAirportPanelView
 * and the folding from the panel mode store, while the chosen start is read from the app store and
 * told at the lower edge whichever tab is open.
 */
import type { StartPosition } from '@app/stores/startPosition';
import { useAppStore } from '@app/stores/useAppStore';
import { cn } from '@app/ui/cn';
import { IconButton } from '@app/ui/IconButton';
import { Panel } from '@app/ui/Panel';
import { raiseDockedPanel } from '@app/ui/panels/raiseDockedPanel';
import { useMustFold, usePanelModeStore } from '@app/ui/panels/usePanelModeStore';
import { ScrollArea } from '@app/ui/ScrollArea';
import { Tabs, TabsContent, TabsList, TabsTrigger } from '@app/ui/Tabs';
import { useUnits } from '@app/units/useUnits';
import type { AirportData } from '@common/airports/airportData';
import type { AirportTabId } from '@common/app/appAction';
import { PanelRightOpen } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { AirportTrafficLine } from './AirportTrafficLine';
import { AIRPORT_PANEL_TABS } from './airportPanelTabs';
import { AirportHeader } from './header/AirportHeader';
import { useAirportPanelView } from './useAirportPanelView';

/** The open airport: its information, procedures and start positions. */
export function AirportInfoPanel() {
  // Hiding the sidebar gives null here but leaves the selected airport in the store, so it comes
  // back when the sidebar is shown again.
  const airport = useAppStore((state) => (state.showSidebar ? state.selectedAirportData : null));
  return airport && <OpenAirport airport={airport} />;
}

/** Says where it is, unless that is here. */
const startName = (start: StartPosition, { id }: AirportData): string =>
  start.airport === id ? start.name : `${start.airport} ${start.name}`;

function OpenAirport({ airport }: { airport: AirportData }) {
  const { t } = useTranslation();
  const start = useAppStore((state) => state.startPosition);
  const units = useUnits();
  const { tab, openTab } = useAirportPanelView();
  // A second reason to be folded, apart from the pilot's own choice in isAirportFolded. Either one
  // is enough to show the rail.
  const mustFold = useMustFold('airport');
  const { isAirportFolded, foldAirport, unfoldAirport } = usePanelModeStore();

  // A tab id that is not in the list falls back to the first entry, so the tab bar and the content
  // agree on what is open.
  const shown = AIRPORT_PANEL_TABS.find(({ id }) => id === tab) ?? AIRPORT_PANEL_TABS[0];
  const isRail = isAirportFolded || mustFold;

  // The content is keyed by airport and tab, so that another airport mounts the tab anew and no
  // local state, such as a scroll position, carries over from the last one. Raising the panel
  // listens in the capture phase, which comes before the handlers of the buttons inside and does
  // not depend on them letting the event through.
  return (
    <Panel
      data-map-dock="right"
      data-map-profile-inset=""
      data-testid="airport-dock"
      aria-label={airport.name}
      onPointerDownCapture={raiseDockedPanel}
      className={cn(
        'absolute top-(--map-airport-top,4rem) right-4 z-30 data-raised:z-31',
        isRail ? 'w-12 items-center gap-2 py-2' : 'bottom-4 w-80 max-w-[calc(100%-6rem)]',
      )}
    >
      {isRail ? (
        <>
          <IconButton label={airport.id} tooltipSide="left" onClick={unfoldAirport}>
            <PanelRightOpen />
          </IconButton>
          <span className="identifier text-lg font-semibold [writing-mode:vertical-rl]">
            {airport.id}
          </span>
        </>
      ) : (
        <>
          <AirportHeader airport={airport} onFold={() => foldAirport(true)} />
          <AirportTrafficLine icao={airport.id} />
          <Tabs
            className="flex min-h-0 flex-1 flex-col"
            value={shown?.id}
            onValueChange={(id) => openTab(id as AirportTabId)}
          >
            <TabsList variant="line">
              {AIRPORT_PANEL_TABS.map(({ id, labelKey, icon: Icon }) => (
                <TabsTrigger key={id} value={id} className="flex-1">
                  <Icon />
                  {t(labelKey)}
                </TabsTrigger>
              ))}
            </TabsList>
            {shown && (
              <TabsContent key={`${airport.id} ${shown.id}`} value={shown.id} tabIndex={-1} asChild>
                <ScrollArea className="flex-1 [scrollbar-gutter:stable]">
                  <shown.Content airport={airport} />
                </ScrollArea>
              </TabsContent>
            )}
          </Tabs>
          {/* Not above the lists: they would move from under the pointer that picks the start. */}
          {start && (
            <p className="flex items-baseline gap-2 border-t bg-primary/10 px-3 py-1.5">
              <span className="section-heading">{t('airportInfo.tabs.start')}</span>
              <span className="truncate font-medium text-primary">
                {start.type === 'custom'
                  ? units.coordinates(start.latitude, start.longitude)
                  : startName(start, airport)}
              </span>
            </p>
          )}
        </>
      )}
    </Panel>
  );
}
