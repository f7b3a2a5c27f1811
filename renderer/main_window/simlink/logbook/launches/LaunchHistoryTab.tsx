/*
 * Lists the launches kept in the launch store, or says that there are none. A click on a card
 * leads to restore, which gets hold of the installed aircraft and passes them with the entry to
 * restoreLaunchSetup. Entries are removed in the store, and the list is drawn again from there.
 */
import { useScannedAircraftList } from '@app/queries/useScannedAircraftList';
import { type LaunchHistoryEntry, useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { Button } from '@app/ui/Button';
import { EmptyState } from '@app/ui/EmptyState';
import { ignoreSecondClick } from '@app/ui/ignoreSecondClick';
import { ScrollArea } from '@app/ui/ScrollArea';
import { History, Trash2 } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { toast } from 'sonner';
import { LaunchHistoryCard } from './LaunchHistoryCard';
import { restoreLaunchSetup } from './restoreLaunchSetup';

/** The latest launches, each of which can be set up again. */
export function LaunchHistoryTab() {
  const { t } = useTranslation();
  const entries = useLaunchStore((state) => state.logbook);
  const clear = useLaunchStore((state) => state.clearLogbook);
  const { data: installed, refetch } = useScannedAircraftList();

  const restore = async (entry: LaunchHistoryEntry) => {
    ignoreSecondClick();
    // A card can be clicked before the scan is done. With cancelRefetch off, a scan under way is
    // joined and not started over. One that fails leaves an empty list, so the aircraft counts as
    // not found.
    const aircraft = installed ?? (await refetch({ cancelRefetch: false })).data ?? [];
    // False means just that the aircraft is missing. The weather, time and position are set and
    // the launch dialog is open by then, so the warning comes on top of it.
    if (restoreLaunchSetup(entry, aircraft)) return;
    toast.warning(t('appActions.aircraftNotFound', { name: entry.aircraftName }));
  };

  if (entries.length === 0) {
    return (
      <EmptyState
        icon={History}
        className="m-auto"
        title={t('launcher.logbook.empty')}
        description={t('launcher.logbook.emptyHint')}
      />
    );
  }
  return (
    <>
      <div className="flex items-center justify-between gap-4 border-b bg-card/50 py-1.5 pr-2 pl-4">
        <p className="text-xs text-muted-foreground">{t('launcher.logbook.shareHint')}</p>
        <Button variant="ghost" size="xs" onClick={clear}>
          <Trash2 />
          {t('launcher.logbook.clearAll')}
        </Button>
      </div>
      <ScrollArea className="flex-1">
        {entries.map((entry) => (
          <LaunchHistoryCard key={entry.id} entry={entry} onRestore={() => void restore(entry)} />
        ))}
      </ScrollArea>
    </>
  );
}
