/*
 * Lays out the open logbook: a header with tabs and actions, the two tabs and the edit dialog. The
 * current tab lives in the app store, while the flight being edited is local state that the
 * header, the flights tab and the dialog share.
 */
import { useAppStore } from '@app/stores/useAppStore';
import { ErrorBoundary } from '@app/ui/ErrorBoundary';
import { ScreenDialogHeader } from '@app/ui/ScreenDialog';
import { Tabs, TabsContent, TabsList, TabsTrigger } from '@app/ui/Tabs';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { FlightEditDialog } from './edit/FlightEditDialog';
import type { EditedFlight } from './edit/flightForm';
import { FlightsTab } from './FlightsTab';
import { LogbookActions } from './LogbookActions';
import { LaunchHistoryTab } from './launches/LaunchHistoryTab';
import { useFlightRows } from './useFlights';

/**
 * The flex class sets a display of its own, so the inactive tab is hidden explicitly.
 */
const TAB_CLASS = 'flex min-h-0 flex-1 flex-col data-[state=inactive]:hidden';

/** The logbook's content, there as long as it is open. */
export default function LogbookScreen() {
  const { t } = useTranslation();
  const tab = useAppStore((state) => state.logbook.tab);
  const setLogbookTab = useAppStore((state) => state.setLogbookTab);
  const { data: flights } = useFlightRows();
  // Null keeps the edit dialog without a flight, 'new' stands for adding one, and a record for
  // editing it.
  const [edited, setEdited] = useState<EditedFlight | null>(null);
  // The tabs report a plain string, so anything but 'launches' is taken as the flights tab. Until
  // the flights are loaded, isEmpty is true and keeps export and clearing disabled.
  return (
    <Tabs
      value={tab}
      onValueChange={(next) => setLogbookTab(next === 'launches' ? 'launches' : 'flights')}
      className="flex min-h-0 flex-1 flex-col"
    >
      <ScreenDialogHeader
        title={t('logbook.title')}
        actions={
          tab === 'flights' && (
            <LogbookActions isEmpty={!flights?.length} onAdd={() => setEdited('new')} />
          )
        }
      >
        <TabsList className="ml-2">
          <TabsTrigger value="flights">{t('logbook.tabs.flights')}</TabsTrigger>
          <TabsTrigger value="launches">{t('logbook.tabs.launches')}</TabsTrigger>
        </TabsList>
      </ScreenDialogHeader>
      <ErrorBoundary name="Logbook">
        <TabsContent value="flights" className={TAB_CLASS}>
          <FlightsTab onEdit={setEdited} />
        </TabsContent>
        <TabsContent value="launches" className={TAB_CLASS}>
          <LaunchHistoryTab />
        </TabsContent>
      </ErrorBoundary>
      <FlightEditDialog edited={edited} onClose={() => setEdited(null)} />
    </Tabs>
  );
}
