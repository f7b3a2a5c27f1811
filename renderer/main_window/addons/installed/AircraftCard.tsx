/*
 * Draws one aircraft as a card with its picture, name, version and liveries. The same actions can
 * be reached in several ways: by the controls on the card, by its "more" menu and by the context
 * menu around it. The card keeps no state; each action calls back with the folder name, and the
 * new state arrives as a changed aircraft. A rule changed for one way, such as when deleting is
 * disabled, has to be changed for the others too, the context menu having its own copy.
 */
import { destructiveItemClass } from '@app/addons/destructiveItem';
import { Badge } from '@app/ui/Badge';
import { ContextMenuItem } from '@app/ui/ContextMenu';
import { cn } from '@app/ui/cn';
import {
  DropdownMenu,
  DropdownMenuContent,
  DropdownMenuItem,
  DropdownMenuTrigger,
} from '@app/ui/DropdownMenu';
import { IconButton } from '@app/ui/IconButton';
import { Switch } from '@app/ui/Switch';
import type { InstalledAircraft } from '@common/addons/installedAddons';
import { EllipsisVertical, FolderOpen, Palette, Trash2 } from 'lucide-react';
import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { type AddonActions, AddonContextMenu } from './AddonContextMenu';
import { AddonIcon } from './AddonIcon';
import { AddonLockButton } from './AddonLockButton';
import { VersionBadge } from './VersionBadge';

/**
 * The card is memoised, which compares props by reference. A callback made anew on each render of
 * the parent would therefore draw every visible card again, though nothing on it changed.
 */
interface AircraftCardProps extends AddonActions {
  aircraft: InstalledAircraft;
  /**
   * Separate from the shared actions because plugins have no liveries. It is taken out of the
   * props before the rest is spread into the context menu, which does not know it.
   */
  onOpenLiveries: (folderName: string) => void;
}

/** One installed aircraft, with what can be done with it. */
export const AircraftCard = memo(function AircraftCard({
  aircraft,
  onOpenLiveries,
  ...actions
}: AircraftCardProps) {
  const { t } = useTranslation();
  // The folder name identifies the aircraft in callbacks, while the display name is just shown and
  // read out as the label of the switch.
  const { folderName, displayName, enabled, locked, liveryCount, iconPath } = aircraft;
  const { isBusy } = actions;
  // Applies to the switch and to the delete entry. The lock button is disabled by isBusy alone, so
  // that a locked aircraft can be unlocked again.
  const isFixed = isBusy || locked;
  // Names what a click will do, so a locked aircraft gets the "unlock" text. The lock button and
  // the context menu share it.
  const lockLabel = t(
    locked ? 'addonManager.aircraftCard.unlock' : 'addonManager.aircraftCard.lock',
  );
  // Used by the badge and by an entry in both menus. Each of them is drawn only when liveryCount
  // is above 0. The comparison matters: with a bare count, React would print the 0 of an aircraft
  // without liveries.
  const openLiveries = () => onOpenLiveries(folderName);

  return (
    <AddonContextMenu
      addon={aircraft}
      lockLabel={lockLabel}
      deleteLabel={t('common.delete')}
      ownItem={
        liveryCount > 0 && (
          <ContextMenuItem onSelect={openLiveries}>
            <Palette />
            {t('addonManager.aircraftCard.viewLiveries', { count: liveryCount })}
          </ContextMenuItem>
        )
      }
      {...actions}
    >
      <article
        className={cn(
          'flex min-w-0 flex-col overflow-hidden rounded-md border bg-card transition-opacity',
          locked && 'border-warning/60',
        )}
      >
        <AddonIcon
          path={iconPath}
          className={cn('aspect-video w-full bg-muted/60', !enabled && 'opacity-50 grayscale')}
        />
        <div className="flex items-center gap-2 px-2.5 pt-2">
          <h3
            title={displayName}
            className={cn(
              'min-w-0 flex-1 truncate font-medium',
              !enabled && 'text-muted-foreground',
            )}
          >
            {displayName}
          </h3>
          <Switch
            aria-label={displayName}
            className="-mr-1 scale-80"
            checked={enabled}
            disabled={isFixed}
            onCheckedChange={() => actions.onToggle(folderName)}
          />
        </div>
        <div className="flex h-9 items-center gap-1 pr-1 pl-2.5">
          <VersionBadge {...aircraft} />
          {liveryCount > 0 && (
            <button type="button" className="flex min-w-0 rounded-sm" onClick={openLiveries}>
              <Badge variant="outline" className="w-auto text-muted-foreground hover:bg-accent">
                <Palette aria-hidden />
                {t('addonManager.aircraftCard.liveries', { count: liveryCount })}
              </Badge>
            </button>
          )}
          <AddonLockButton
            isLocked={locked}
            label={lockLabel}
            className="ml-auto"
            disabled={isBusy}
            onClick={() => actions.onLock(folderName)}
          />
          <DropdownMenu>
            <DropdownMenuTrigger asChild>
              <IconButton size="icon-xs" label={t('addonManager.aircraftCard.more')}>
                <EllipsisVertical />
              </IconButton>
            </DropdownMenuTrigger>
            <DropdownMenuContent align="end">
              {liveryCount > 0 && (
                <DropdownMenuItem onSelect={openLiveries}>
                  <Palette />
                  {t('addonManager.aircraftCard.viewLiveries', { count: liveryCount })}
                </DropdownMenuItem>
              )}
              <DropdownMenuItem onSelect={() => actions.onOpenFolder(folderName)}>
                <FolderOpen />
                {t('addonManager.installed.openFolder')}
              </DropdownMenuItem>
              <DropdownMenuItem
                className={destructiveItemClass}
                disabled={isFixed}
                onSelect={() => actions.onDelete(folderName)}
              >
                <Trash2 className="text-destructive" />
                {t('common.delete')}
              </DropdownMenuItem>
            </DropdownMenuContent>
          </DropdownMenu>
        </div>
      </article>
    </AddonContextMenu>
  );
});
