/*
 * Shows how many packs are selected and offers to enable, disable or group them, or to clear the
 * selection. It knows the count but not the packs, so the parent applies each action to its own
 * selection.
 */
import { Button } from '@app/ui/Button';
import { useTranslation } from 'react-i18next';

interface SelectionActionsProps {
  count: number;
  /**
   * Locks enabling and disabling. Grouping and clearing stay open meanwhile.
   */
  isBusy: boolean;
  /**
   * Gets the state that all selected packs shall have; nothing is flipped pack by pack.
   */
  onSetEnabled: (enabled: boolean) => void;
  /** Null while no X-Plane folder is known, for which groups are kept. */
  onGroup: (() => void) | null;
  onClear: () => void;
}

/** What can be done with all packs that are selected. */
export function SelectionActions({
  count,
  isBusy,
  onSetEnabled,
  onGroup,
  onClear,
}: SelectionActionsProps) {
  const { t } = useTranslation();
  // A null `onGroup` leaves its button in place but disabled, so the row keeps its shape.
  return (
    <div className="flex items-center gap-1.5">
      <span className="pr-1 text-xs font-medium text-primary">
        {t('addonManager.scenery.selection.count', { count })}
      </span>
      <Button variant="outline" size="xs" disabled={isBusy} onClick={() => onSetEnabled(true)}>
        {t('addonManager.scenery.selection.enable')}
      </Button>
      <Button variant="outline" size="xs" disabled={isBusy} onClick={() => onSetEnabled(false)}>
        {t('addonManager.scenery.selection.disable')}
      </Button>
      <Button
        variant="outline"
        size="xs"
        disabled={onGroup === null}
        onClick={onGroup ?? undefined}
      >
        {t('addonManager.scenery.selection.group')}
      </Button>
      <Button variant="ghost" size="xs" onClick={onClear}>
        {t('addonManager.scenery.selection.clear')}
      </Button>
    </div>
  );
}
