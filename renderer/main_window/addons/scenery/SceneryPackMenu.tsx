/*
 * Fills the context menu for one pack: switching it, opening its folder, setting its category and
 * deleting it. It holds no state and changes nothing itself; apart from opening the folder, each
 * choice goes to a callback with the folder name. `SceneryList` draws it for the pack under the
 * pointer.
 */
import { destructiveItemClass } from '@app/addons/destructiveItem';
import {
  ContextMenuContent,
  ContextMenuItem,
  ContextMenuRadioGroup,
  ContextMenuRadioItem,
  ContextMenuSeparator,
  ContextMenuSub,
  ContextMenuSubContent,
  ContextMenuSubTrigger,
} from '@app/ui/ContextMenu';
import { openPlace } from '@app/ui/openPlace';
import type { SceneryPack, SceneryPriority } from '@common/addons/sceneryPack';
import { FolderOpen, Power, Tag, Trash2 } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import type { SceneryPackActions } from './SceneryPackRow';
import { CATEGORY_CHOICES } from './sceneryCategories';

interface SceneryPackMenuProps extends Pick<SceneryPackActions, 'onToggle' | 'onDelete'> {
  pack: SceneryPack;
  /**
   * The category in force, which may be the pilot's own choice. It decides which radio item is
   * ticked.
   */
  priority: SceneryPriority;
  /**
   * Shows the item that resets the category, since without a choice by the pilot there is nothing
   * to take back.
   */
  isByPilot: boolean;
  /**
   * Locks switching and deleting. The folder and the category can still be chosen.
   */
  isBusy: boolean;
  /** Null goes back to what was detected. */
  onSetCategory: (folderName: string, priority: SceneryPriority | null) => void;
}

/** What the right mouse button offers on a pack. */
export function SceneryPackMenu({
  pack: { folderName, fullPath, enabled },
  priority,
  isByPilot,
  isBusy,
  onToggle,
  onDelete,
  onSetCategory,
}: SceneryPackMenuProps) {
  const { t } = useTranslation();
  // Radio items hand back strings, so the choice is found by the same `String()` that made the
  // item's value. That gives a real `SceneryPriority` without a cast, and a value that matches no
  // choice does nothing.
  const choose = (value: string) => {
    const choice = CATEGORY_CHOICES.find((one) => String(one.priority) === value);
    if (choice) onSetCategory(folderName, choice.priority);
  };
  // `DefaultAirport` and `Unrecognized` are not among the choices, so for a pack with one of these
  // no radio item is ticked, and any pick counts as a change.
  return (
    <ContextMenuContent className="w-52">
      <ContextMenuItem disabled={isBusy} onSelect={() => onToggle(folderName)}>
        <Power />
        {t(enabled ? 'common.disable' : 'common.enable')}
      </ContextMenuItem>
      <ContextMenuItem onSelect={() => void openPlace(fullPath)}>
        <FolderOpen />
        {t('addonManager.sceneryEntry.openFolder')}
      </ContextMenuItem>
      <ContextMenuSub>
        <ContextMenuSubTrigger>
          <Tag />
          {t('addonManager.scenery.category.set')}
        </ContextMenuSubTrigger>
        <ContextMenuSubContent>
          <ContextMenuRadioGroup value={String(priority)} onValueChange={choose}>
            {CATEGORY_CHOICES.map(({ priority: choice, text }) => (
              <ContextMenuRadioItem key={choice} value={String(choice)}>
                {'key' in text ? t(text.key) : text.name}
              </ContextMenuRadioItem>
            ))}
          </ContextMenuRadioGroup>
          {isByPilot && (
            <>
              <ContextMenuSeparator />
              <ContextMenuItem inset onSelect={() => onSetCategory(folderName, null)}>
                {t('addonManager.scenery.category.reset')}
              </ContextMenuItem>
            </>
          )}
        </ContextMenuSubContent>
      </ContextMenuSub>
      <ContextMenuSeparator />
      <ContextMenuItem
        disabled={isBusy}
        className={destructiveItemClass}
        onSelect={() => onDelete(folderName)}
      >
        <Trash2 className="text-destructive" />
        {t('addonManager.sceneryEntry.delete')}
      </ContextMenuItem>
    </ContextMenuContent>
  );
}
