import { ADDON_PLATFORM_LABELS } from '@app/addons/addonLabels';
import { destructiveItemClass } from '@app/addons/destructiveItem';
import { Badge } from '@app/ui/Badge';
import { Button } from '@app/ui/Button';
import {
  ContextMenu,
  ContextMenuContent,
  ContextMenuItem,
  ContextMenuSeparator,
  ContextMenuTrigger,
} from '@app/ui/ContextMenu';
import { cn } from '@app/ui/cn';
import { IconButton } from '@app/ui/IconButton';
import { Switch } from '@app/ui/Switch';
import type { InstalledPlugin } from '@common/addons/installedAddons';
import {
  FolderOpen,
  LockKeyhole,
  LockKeyholeOpen,
  Plug,
  Power,
  ScrollText,
  Trash2,
} from 'lucide-react';
import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { VersionBadge } from './VersionBadge';

interface PluginCardProps {
  plugin: InstalledPlugin;
  isBusy: boolean;
  onToggle: (folderName: string) => void;
  onDelete: (folderName: string) => void;
  onLock: (folderName: string) => void;
  onOpenFolder: (folderName: string) => void;
  onOpenScripts: () => void;
}

/** One installed plugin, with what can be done with it. */
export const PluginCard = memo(function PluginCard({
  plugin,
  isBusy,
  onToggle,
  onDelete,
  onLock,
  onOpenFolder,
  onOpenScripts,
}: PluginCardProps) {
  const { t } = useTranslation();
  const { folderName, enabled, locked, platform, hasScripts, scriptCount } = plugin;
  const runsScripts = folderName.toLowerCase() === 'flywithlua' && hasScripts;
  const isFixed = isBusy || locked;
  const LockIcon = locked ? LockKeyhole : LockKeyholeOpen;
  const lockLabel = t(locked ? 'addonManager.pluginEntry.unlock' : 'addonManager.pluginEntry.lock');

  return (
    <ContextMenu>
      <ContextMenuTrigger asChild>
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
            onCheckedChange={() => onToggle(folderName)}
          />
          <span
            title={folderName}
            className={cn('identifier min-w-0 truncate', !enabled && 'opacity-50')}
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
            <IconButton
              size="icon-xs"
              label={lockLabel}
              className={cn(locked && 'text-warning')}
              disabled={isBusy}
              onClick={() => onLock(folderName)}
            >
              <LockIcon />
            </IconButton>
            <IconButton
              size="icon-xs"
              label={t('addonManager.pluginEntry.openFolder')}
              onClick={() => onOpenFolder(folderName)}
            >
              <FolderOpen />
            </IconButton>
            <IconButton
              size="icon-xs"
              label={t('addonManager.pluginEntry.deletePlugin')}
              className="hover:text-destructive"
              disabled={isFixed}
              onClick={() => onDelete(folderName)}
            >
              <Trash2 />
            </IconButton>
          </span>
        </li>
      </ContextMenuTrigger>
      <ContextMenuContent>
        <ContextMenuItem disabled={isFixed} onSelect={() => onToggle(folderName)}>
          <Power />
          {t(enabled ? 'common.disable' : 'common.enable')}
        </ContextMenuItem>
        <ContextMenuItem disabled={isBusy} onSelect={() => onLock(folderName)}>
          <LockIcon />
          {lockLabel}
        </ContextMenuItem>
        {runsScripts && (
          <ContextMenuItem onSelect={onOpenScripts}>
            <ScrollText />
            {t('addonManager.pluginEntry.manageScripts')}
          </ContextMenuItem>
        )}
        <ContextMenuItem onSelect={() => onOpenFolder(folderName)}>
          <FolderOpen />
          {t('addonManager.pluginEntry.openFolder')}
        </ContextMenuItem>
        <ContextMenuSeparator />
        <ContextMenuItem
          className={destructiveItemClass}
          disabled={isFixed}
          onSelect={() => onDelete(folderName)}
        >
          <Trash2 className="text-destructive" />
          {t('addonManager.pluginEntry.deletePlugin')}
        </ContextMenuItem>
      </ContextMenuContent>
    </ContextMenu>
  );
});
