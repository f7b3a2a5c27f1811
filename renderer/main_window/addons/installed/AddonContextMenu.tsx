/*
 * Wraps the card of an installed add-on in a context menu with the actions that aircraft and
 * plugins share. The card's data decides which entries can be chosen, and a chosen entry calls
 * back with the folder name; nothing is changed here. What differs between kinds, namely two
 * labels and one extra entry, comes from the caller.
 */
import { destructiveItemClass } from '@app/addons/destructiveItem';
import {
  ContextMenu,
  ContextMenuContent,
  ContextMenuItem,
  ContextMenuSeparator,
  ContextMenuTrigger,
} from '@app/ui/ContextMenu';
import type { VersionedAddon } from '@common/addons/installedAddons';
import { FolderOpen, Power, Trash2 } from 'lucide-react';
import type { ReactElement, ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { lockIcon } from './AddonLockButton';

/** What can be done with any installed add-on, which its folder names. */
export interface AddonActions {
  /**
   * A change is under way, so further changes are held back until it ends.
   */
  isBusy: boolean;
  /**
   * Gets no target state: the receiver has to work out from the folder name whether this enables
   * or disables.
   */
  onToggle: (folderName: string) => void;
  onDelete: (folderName: string) => void;
  onLock: (folderName: string) => void;
  onOpenFolder: (folderName: string) => void;
}

interface AddonContextMenuProps extends AddonActions {
  addon: VersionedAddon;
  lockLabel: string;
  deleteLabel: string;
  /** What only this kind of add-on has. */
  ownItem: ReactNode;
  /** The card on which the menu opens. */
  children: ReactElement;
}

export function AddonContextMenu({
  addon: { folderName, enabled, locked },
  lockLabel,
  deleteLabel,
  ownItem,
  children,
  isBusy,
  ...actions
}: AddonContextMenuProps) {
  const { t } = useTranslation();
  // Held in a capitalised name because JSX would read a lower-case one as an HTML tag.
  const LockIcon = lockIcon(locked);
  // A lock blocks toggling and deleting. The lock entry itself looks at isBusy alone, or a locked
  // add-on could never be unlocked from here. Opening the folder changes nothing and stays
  // possible throughout.
  const isFixed = isBusy || locked;
  return (
    <ContextMenu>
      <ContextMenuTrigger asChild>{children}</ContextMenuTrigger>
      <ContextMenuContent>
        <ContextMenuItem disabled={isFixed} onSelect={() => actions.onToggle(folderName)}>
          <Power />
          {t(enabled ? 'common.disable' : 'common.enable')}
        </ContextMenuItem>
        <ContextMenuItem disabled={isBusy} onSelect={() => actions.onLock(folderName)}>
          <LockIcon />
          {lockLabel}
        </ContextMenuItem>
        {ownItem}
        <ContextMenuItem onSelect={() => actions.onOpenFolder(folderName)}>
          <FolderOpen />
          {t('addonManager.installed.openFolder')}
        </ContextMenuItem>
        <ContextMenuSeparator />
        <ContextMenuItem
          className={destructiveItemClass}
          disabled={isFixed}
          onSelect={() => actions.onDelete(folderName)}
        >
          <Trash2 className="text-destructive" />
          {deleteLabel}
        </ContextMenuItem>
      </ContextMenuContent>
    </ContextMenu>
  );
}
