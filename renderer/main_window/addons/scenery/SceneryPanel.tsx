/*
 * Chooses what to show for the state of the scenery list: a spinner, a notice that it can't be
 * read, or the manager. A list that was read once stays in use even when a later read fails; the
 * error then stands above it. Without a list, the notice offers the backups, so that the pilot can
 * restore one from there.
 */
import { Alert, AlertDescription } from '@app/ui/Alert';
import { Button } from '@app/ui/Button';
import { EmptyState } from '@app/ui/EmptyState';
import { Spinner } from '@app/ui/Spinner';
import { History, TriangleAlert } from 'lucide-react';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { SceneryBackupsDialog } from './SceneryBackupsDialog';
import { SceneryManager } from './SceneryManager';
import { useSceneryList } from './sceneryQueries';
import { useSceneryChanges } from './useSceneryChanges';

/** The scenery packs as X-Plane loads them. */
export function SceneryPanel() {
  const { t } = useTranslation();
  const { data: packs, error } = useSceneryList();
  // The data is asked for before the error. The other way round, a failed read would unmount
  // `SceneryManager` and lose the state it holds.
  if (!packs) {
    if (error) return <UnreadList reason={error.message} />;
    return (
      <div className="m-auto flex flex-col items-center gap-1 text-center">
        <Spinner className="mb-2 size-5 text-primary" />
        <p className="font-medium">{t('addonManager.scenery.loading')}</p>
        <p className="text-muted-foreground">{t('addonManager.scenery.loadingHint')}</p>
      </div>
    );
  }
  // X-Plane may only be writing the list, and the pilot's new order is not in it yet.
  return (
    <>
      {error && (
        <Alert variant="destructive" className="mx-3 mt-3 w-auto">
          <TriangleAlert />
          <AlertDescription>
            {error.message || t('addonManager.scenery.loadFailed')}
          </AlertDescription>
        </Alert>
      )}
      <SceneryManager packs={packs} />
    </>
  );
}

/** The list is gone or damaged. An earlier one can take its place. */
function UnreadList({ reason }: { reason: string }) {
  const { t } = useTranslation();
  // Fetched here because `SceneryManager`, which otherwise offers the restoring, isn't mounted
  // while there is no list.
  const { restore, isRestoring } = useSceneryChanges();
  // Restoring doesn't set this back to false. Once packs arrive, the panel draws the manager
  // instead, and the dialog goes with this component.
  const [showsBackups, setShowsBackups] = useState(false);
  return (
    <>
      <EmptyState
        icon={TriangleAlert}
        className="m-auto"
        title={t('addonManager.scenery.loadFailed')}
        description={reason}
        action={
          <Button size="sm" variant="secondary" onClick={() => setShowsBackups(true)}>
            <History aria-hidden />
            {t('addonManager.scenery.backupsTitle')}
          </Button>
        }
      />
      <SceneryBackupsDialog
        isOpen={showsBackups}
        isRestoring={isRestoring}
        onClose={() => setShowsBackups(false)}
        onRestore={(backupPath) => void restore(backupPath)}
      />
    </>
  );
}
