/*
 * Shows the saved states of the scenery list in a dialog and lets one be restored. The list loads
 * them through a query of its own, while restoring is the parent's work: a click passes the
 * backup's path up, and `isRestoring` comes back down to lock the buttons.
 */
import { formatDateTime } from '@app/time/formatDateTime';
import { Button } from '@app/ui/Button';
import { EmptyState } from '@app/ui/EmptyState';
import { ScrollArea } from '@app/ui/ScrollArea';
import { Spinner } from '@app/ui/Spinner';
import { TitledDialog } from '@app/ui/TitledDialog';
import { History } from 'lucide-react';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useSceneryBackups } from './sceneryQueries';

interface SceneryBackupsDialogProps {
  isOpen: boolean;
  isRestoring: boolean;
  onClose: () => void;
  onRestore: (backupPath: string) => void;
}

/** The earlier states of X-Plane's list. */
export function SceneryBackupsDialog({ isOpen, onClose, ...list }: SceneryBackupsDialogProps) {
  const { t } = useTranslation();
  return (
    <TitledDialog
      isOpen={isOpen}
      title={t('addonManager.scenery.backupsTitle')}
      description={t('addonManager.scenery.backupsDescription')}
      onClose={onClose}
    >
      <BackupList {...list} />
    </TitledDialog>
  );
}

/**
 * Shows a spinner during a fetch, except while restoring: then the rows stay, so that the spinner
 * in the clicked one can be seen.
 */
function BackupList({
  isRestoring,
  onRestore,
}: Pick<SceneryBackupsDialogProps, 'isRestoring' | 'onRestore'>) {
  const { t, i18n } = useTranslation();
  const { data: backups = [], isFetching } = useSceneryBackups();
  // The path of the row clicked last. It isn't reset after restoring, so the row's spinner depends
  // on `isRestoring` as well.
  const [chosen, setChosen] = useState<string | null>(null);

  // Those that are known already could move under the pointer.
  if (isFetching && !isRestoring) return <Spinner className="m-auto my-8" />;
  // Must come after the fetching check, as `backups` is also an empty array before the first
  // answer.
  if (backups.length === 0) {
    return <EmptyState icon={History} title={t('addonManager.scenery.noBackups')} />;
  }
  return (
    <ScrollArea className="-mx-2 max-h-80">
      <ol>
        {backups.map(({ path, timestamp }, index) => (
          <li key={path} className="flex h-9 items-center gap-3 rounded-md px-2 hover:bg-accent/50">
            <span className="w-5 text-right font-mono text-2xs text-muted-foreground">
              {index + 1}
            </span>
            <span>{formatDateTime(timestamp, i18n.language)}</span>
            <Button
              variant="outline"
              size="xs"
              className="ml-auto"
              disabled={isRestoring}
              onClick={() => {
                // Noted before the parent is told, because `isRestoring` says only that something
                // is being restored, not which row.
                setChosen(path);
                onRestore(path);
              }}
            >
              {isRestoring && path === chosen && <Spinner className="size-3.5" />}
              {t('addonManager.scenery.restore')}
            </Button>
          </li>
        ))}
      </ol>
    </ScrollArea>
  );
}
