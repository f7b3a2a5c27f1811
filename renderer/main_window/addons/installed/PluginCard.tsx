/*
 * Draws one row for an installed plugin: the enable switch, its name, platform and version badges,
 * and buttons for scripts, lock, folder and delete. The row sits inside a context menu that is
 * given the same action props and the same lock label, so both routes end in the same callbacks.
 * The card keeps no state of its own: handlers pass the folder name up, and a change shows once a
 * new plugin prop comes down. Two flags decide what can be pressed, isBusy for a change under way
 * and locked for the plugin itself.
 */
import { ADDON_PLATFORM_LABELS } from '@app/addons/addonLabels';
import { Badge } from '@app/ui/Badge';
import { Button } from '@app/ui/Button';
import { ContextMenuItem } from '@app/ui/ContextMenu';
import { cn } from '@app/ui/cn';
import { IconButton } from '@app/ui/IconButton';
import { onFirstClick } from '@app/ui/onFirstClick';
import { Switch } from '@app/ui/Switch';
import type { InstalledPlugin } from '@common/addons/installedAddons';
import { FolderOpen, Plug, ScrollText, Trash2 } from 'lucide-react';
import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { type AddonActions, AddonContextMenu } from './AddonContextMenu';
import { AddonLockButton } from './AddonLockButton';
import { VersionBadge } from './VersionBadge';

/**
 * The card is memoised with a shallow comparison, so the inherited callbacks and onOpenScripts
 * need a stable identity; a fresh arrow function from the parent would draw each card again.
 */
interface PluginCardProps extends AddonActions {
  plugin: InstalledPlugin;
  onOpenScripts: () => void;
}

/** One installed plugin, with what can be done with it. */
export const PluginCard = memo(function PluginCard({
  plugin,
  onOpenScripts,
  ...actions
}: PluginCardProps) {
  const { t } = useTranslation();
  const { folderName, enabled, locked, platform, hasScripts, scriptCount } = plugin;
  // Both conditions are needed: the folder name must match, whatever its case, and there must be
  // scripts. "FlyWithLua" with hasScripts true gets the button and the menu item, while another
  // folder gets neither even if hasScripts is true.
  const runsScripts = folderName.toLowerCase() === 'flywithlua' && hasScripts;
  const { isBusy } = actions;
  // Holds back the switch and the delete button. The lock button looks at isBusy alone, since a
  // locked plugin could otherwise not be unlocked from here, and opening the folder stays possible
  // in either state.
  const isFixed = isBusy || locked;
  // Names what a click will do and not the present state, so a locked plugin reads as "unlock".
  const lockLabel = t(locked ? 'addonManager.pluginEntry.unlock' : 'addonManager.pluginEntry.lock');

  return (
    <AddonContextMenu
      addon={plugin}
      lockLabel={lockLabel}
      deleteLabel={t('addonManager.pluginEntry.deletePlugin')}
      ownItem={
        runsScripts && (
          <ContextMenuItem onSelect={onOpenScripts}>
            <ScrollText />
            {t('addonManager.pluginEntry.manageScripts')}
          </ContextMenuItem>
        )
      }
      {...actions}
    >
      <li
        className={cn(
          'flex h-10 items-center gap-2.5 rounded-md border bg-card pr-1 pl-3',
          locked && 'border-warning/60',
        )}
      >
        <Plug
          aria-hidden
          className={cn('size-4 shrink-0 text-muted-foreground', !enabled && 'opacity-50')}
        />
        <Switch
          aria-label={folderName}
          className="-mx-1 scale-80"
          checked={enabled}
          disabled={isFixed}
          onCheckedChange={() => actions.onToggle(folderName)}
        />
        <span
          title={folderName}
          className={cn('identifier min-w-0 truncate', !enabled && 'text-muted-foreground')}
        >
          {folderName}
        </span>
        <Badge variant="outline" className="text-muted-foreground">
          {ADDON_PLATFORM_LABELS[platform]}
        </Badge>
        <VersionBadge {...plugin} />
        <span className="ml-auto flex shrink-0 items-center">
          {runsScripts && (
            <Button
              variant="ghost"
              size="xs"
              title={t('addonManager.pluginEntry.manageScripts')}
              onClick={onOpenScripts}
            >
              <ScrollText aria-hidden className="size-3.5" />
              {t('addonManager.pluginEntry.scripts', { count: scriptCount })}
            </Button>
          )}
          <AddonLockButton
            isLocked={locked}
            label={lockLabel}
            disabled={isBusy}
            onClick={() => actions.onLock(folderName)}
          />
          <IconButton
            size="icon-xs"
            label={t('addonManager.installed.openFolder')}
            onClick={() => actions.onOpenFolder(folderName)}
          >
            <FolderOpen />
          </IconButton>
          <IconButton
            size="icon-xs"
            label={t('addonManager.pluginEntry.deletePlugin')}
            className="hover:text-destructive"
            disabled={isFixed}
            onClick={onFirstClick(() => actions.onDelete(folderName))}
          >
            <Trash2 />
          </IconButton>
        </span>
      </li>
    </AddonContextMenu>
  );
});
