/*
 * Draws a strip with a button for all packs, followed by one chip for each group. It keeps no
 * state: the chosen key comes in as a prop, and presses go out through callbacks for the parent to
 * act on. Whether a group counts as on is worked out from its members at each render, so a chip
 * follows its packs without being told.
 */
import { Button } from '@app/ui/Button';
import { cn } from '@app/ui/cn';
import { IconButton } from '@app/ui/IconButton';
import { onFirstClick } from '@app/ui/onFirstClick';
import { Switch } from '@app/ui/Switch';
import type { SceneryPack } from '@common/addons/sceneryPack';
import { X } from 'lucide-react';
import { useTranslation } from 'react-i18next';

export interface ShownGroup {
  /**
   * Serves as the React key and is compared with `chosenKey`, so two groups shown together must
   * not share one.
   */
  key: string;
  label: string;
  members: readonly SceneryPack[];
  /** Of a group that the pilot made. */
  id?: string;
}

interface SceneryGroupBarProps {
  groups: readonly ShownGroup[];
  /** Null shows all packs. */
  chosenKey: string | null;
  isBusy: boolean;
  /**
   * Gets null from the button for all packs, and also when the chosen chip is pressed again.
   */
  onChoose: (key: string | null) => void;
  /**
   * Hands over the whole group, so that the caller can read its members without a lookup by key.
   */
  onSwitch: (group: ShownGroup, enabled: boolean) => void;
  /**
   * Gets the `id`, not the `key`. A group without an `id` draws no remove button.
   */
  onRemove: (id: string) => void;
}

/** The groups of packs, each to be shown alone or switched as one. */
export function SceneryGroupBar({
  groups,
  chosenKey,
  isBusy,
  onChoose,
  onSwitch,
  onRemove,
}: SceneryGroupBarProps) {
  const { t } = useTranslation();
  return (
    <div className="flex max-h-17 shrink-0 flex-wrap gap-1.5 overflow-y-auto px-3 pb-2">
      <Button
        variant="outline"
        size="xs"
        aria-pressed={chosenKey === null}
        onClick={() => onChoose(null)}
      >
        {t('addonManager.scenery.groups.all')}
      </Button>
      {groups.map((group) => {
        const { key, label, members, id } = group;
        // With 2 of 3 members enabled the chip counts 2 of 3 and its switch stands off, so the
        // next press enables the whole group. An empty group is never shown as on, and its switch
        // is locked.
        const on = members.filter(({ enabled }) => enabled).length;
        const isChosen = key === chosenKey;
        return (
          <div
            key={key}
            className={cn(
              'flex h-7 items-center rounded-md border pr-1 transition-colors',
              isChosen && 'border-primary/50 bg-primary/12',
            )}
          >
            <Button
              variant="ghost"
              size="xs"
              aria-pressed={isChosen}
              className="h-full rounded-r-none border-0 text-foreground aria-pressed:bg-transparent"
              title={members.map(({ folderName }) => folderName).join('\n')}
              onClick={() => onChoose(isChosen ? null : key)}
            >
              <span className="max-w-40 truncate">{label}</span>
              <span className="font-normal text-muted-foreground">
                {t('addonManager.scenery.groups.state', { on, total: members.length })}
              </span>
            </Button>
            <Switch
              aria-label={label}
              className="-mx-1 scale-70"
              checked={members.length > 0 && on === members.length}
              disabled={isBusy || members.length === 0}
              onCheckedChange={(enabled) => onSwitch(group, enabled)}
            />
            {id !== undefined && (
              <IconButton
                size="icon-xs"
                className="size-5"
                label={t('addonManager.scenery.groups.remove')}
                onClick={onFirstClick(() => onRemove(id))}
              >
                <X />
              </IconButton>
            )}
          </div>
        );
      })}
    </div>
  );
}
