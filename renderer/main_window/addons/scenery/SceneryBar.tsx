/*
 * Shows the counts of the scenery list and the actions that concern all of it. The parent owns the
 * order, the filter and the dialogs and is told of clicks through callbacks; only the rescan is
 * run from here. Discard and save appear while the order is unsaved, and the overlap filter while
 * at least one pack has conflicts.
 */
import { Button } from '@app/ui/Button';
import { IconButton } from '@app/ui/IconButton';
import { Spinner } from '@app/ui/Spinner';
import type { SceneryPack } from '@common/addons/sceneryPack';
import { ArrowDownWideNarrow, History, Layers2, RefreshCw } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { useRescan } from './useRescan';
import type { SceneryChanges } from './useSceneryChanges';

interface SceneryBarProps {
  packs: readonly SceneryPack[];
  /**
   * Supplies just the flags here; the changes themselves are started through the callbacks below.
   */
  changes: SceneryChanges;
  /** Packs were moved, and the new order is not in X-Plane's list yet. */
  isUnsaved: boolean;
  /**
   * The filter's state is the parent's; the button shows it as pressed and asks for the opposite.
   */
  onlyOverlaps: boolean;
  onOnlyOverlapsChange: (only: boolean) => void;
  onDiscard: () => void;
  onSave: () => void;
  onSort: () => void;
  onOpenBackups: () => void;
}

/** The state of the whole list, and what changes it as a whole. */
export function SceneryBar({
  packs,
  changes,
  isUnsaved,
  onlyOverlaps,
  onOnlyOverlapsChange,
  onDiscard,
  onSave,
  onSort,
  onOpenBackups,
}: SceneryBarProps) {
  const { t } = useTranslation();
  // A rescan has its own flag, so it spins and locks only its own button and doesn't hold back
  // saving or sorting.
  const { isRescanning, rescan } = useRescan();
  // `isBusy` locks discard, save and sort together, so that no two of them overlap; the other two
  // flags only decide which button shows the spinner.
  const { isBusy, isSaving, isSorting } = changes;
  // Counted over all packs given, whether or not the overlap filter is on.
  const enabled = packs.filter((pack) => pack.enabled).length;
  // Counts packs, not pairs: two packs that both carry conflicts with each other make 2.
  const overlapping = packs.filter(({ conflicts }) => conflicts).length;
  // With 10 packs of which 7 are enabled, `disabled` is 3. `count` is also the name by which
  // i18next picks the plural form.
  const counts = { count: packs.length, enabled, disabled: packs.length - enabled };

  return (
    <div className="flex h-11 shrink-0 items-center gap-2 px-3">
      <span className="truncate text-muted-foreground">
        {t('addonManager.scenery.tabStats', counts)}
      </span>
      {overlapping > 0 && (
        <Button
          variant="ghost"
          size="xs"
          aria-pressed={onlyOverlaps}
          onClick={() => onOnlyOverlapsChange(!onlyOverlaps)}
        >
          <Layers2 aria-hidden className="size-3.5" />
          {t('addonManager.scenery.conflicts.filter', { count: overlapping })}
        </Button>
      )}
      <div className="ml-auto flex shrink-0 items-center gap-1.5">
        {isUnsaved && (
          <>
            <span className="flex items-center gap-1.5 pr-1 text-xs text-warning">
              <span className="size-1.5 animate-pulse rounded-full bg-warning" />
              {t('addonManager.scenery.unsavedChanges')}
            </span>
            <Button variant="outline" size="xs" disabled={isBusy} onClick={onDiscard}>
              {t('addonManager.scenery.discardOrder')}
            </Button>
            <Button size="xs" disabled={isBusy} onClick={onSave}>
              {isSaving && <Spinner className="size-3.5" />}
              {t('addonManager.scenery.saveOrder')}
            </Button>
          </>
        )}
        <Button variant="outline" size="xs" disabled={isBusy} onClick={onSort}>
          {isSorting ? (
            <Spinner className="size-3.5" />
          ) : (
            <ArrowDownWideNarrow aria-hidden className="size-3.5" />
          )}
          {t('addonManager.scenery.autoSort')}
        </Button>
        <IconButton
          size="icon-xs"
          label={t('addonManager.rescan')}
          disabled={isRescanning}
          onClick={() => void rescan()}
        >
          <RefreshCw className={isRescanning ? 'animate-spin' : undefined} />
        </IconButton>
        <IconButton
          size="icon-xs"
          label={t('addonManager.scenery.backupsTitle')}
          onClick={onOpenBackups}
        >
          <History />
        </IconButton>
      </div>
    </div>
  );
}
