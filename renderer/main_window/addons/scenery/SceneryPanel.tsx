import { EmptyState } from '@app/ui/EmptyState';
import { Spinner } from '@app/ui/Spinner';
import { TriangleAlert } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { SceneryManager } from './SceneryManager';
import { useSceneryList } from './sceneryQueries';

/** The scenery packs as X-Plane loads them. */
export function SceneryPanel() {
  const { t } = useTranslation();
  const { data: packs, error } = useSceneryList();
  if (error) {
    return (
      <EmptyState
        icon={TriangleAlert}
        className="m-auto"
        title={t('addonManager.scenery.loadFailed')}
        description={error.message}
      />
    );
  }
  if (!packs) {
    return (
      <div className="m-auto flex flex-col items-center gap-1 text-center">
        <Spinner className="mb-2 size-5 text-primary" />
        <p className="font-medium">{t('addonManager.scenery.loading')}</p>
        <p className="text-muted-foreground">{t('addonManager.scenery.loadingHint')}</p>
      </div>
    );
  }
  return <SceneryManager packs={packs} />;
}
