import { useFlightList } from '@app/queries/useFlights';
import { ErrorBoundary } from '@app/root/ErrorBoundary';
import { useAppStore } from '@app/stores/useAppStore';
import { DialogClose, DialogTitle } from '@app/ui/Dialog';
import { IconButton } from '@app/ui/IconButton';
import { Tabs, TabsContent, TabsList, TabsTrigger } from '@app/ui/Tabs';
import { X } from 'lucide-react';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { FlightEditDialog } from './edit/FlightEditDialog';
import type { EditedFlight } from './edit/flightForm';
import { FlightsTab } from './FlightsTab';
import { LogbookActions } from './LogbookActions';
import { LaunchHistoryTab } from './launches/LaunchHistoryTab';

const TAB_CLASS = 'flex min-h-0 flex-1 flex-col data-[state=inactive]:hidden';

/** The logbook's content, there as long as it is open. */
export default function LogbookScreen() {
  const { t } = useTranslation();
  const tab = useAppStore((state) => state.logbook.tab);
  const setLogbookTab = useAppStore((state) => state.setLogbookTab);
  const list = useFlightList();
  const [edited, setEdited] = useState<EditedFlight | null>(null);
  return (
    <Tabs
      value={tab}
      onValueChange={(next) => setLogbookTab(next === 'launches' ? 'launches' : 'flights')}
      className="flex min-h-0 flex-1 flex-col"
    >
      <header className="flex h-11 shrink-0 items-center gap-1 border-b pr-1.5 pl-4">
        <DialogTitle className="mr-4 text-base">{t('logbook.title')}</DialogTitle>
        <TabsList>
          <TabsTrigger value="flights">{t('logbook.tabs.flights')}</TabsTrigger>
          <TabsTrigger value="launches">{t('logbook.tabs.launches')}</TabsTrigger>
        </TabsList>
        <div className="ml-auto flex items-center gap-1">
          {tab === 'flights' && (
            <LogbookActions isEmpty={!list.data?.length} onAdd={() => setEdited('new')} />
          )}
          <DialogClose asChild>
            <IconButton label={t('common.close')}>
              <X />
            </IconButton>
          </DialogClose>
        </div>
      </header>
      <ErrorBoundary name="Logbook">
        <TabsContent value="flights" className={TAB_CLASS}>
          <FlightsTab list={list} onEdit={setEdited} />
        </TabsContent>
        <TabsContent value="launches" className={TAB_CLASS}>
          <LaunchHistoryTab />
        </TabsContent>
      </ErrorBoundary>
      <FlightEditDialog edited={edited} onClose={() => setEdited(null)} />
    </Tabs>
  );
}
