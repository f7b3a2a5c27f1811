/*
 * Draws one row of the folder list, with a rename field when asked for and version badges on the
 * active row. The draft of a new name lives in the settings screen store and not in the row, so it
 * outlasts the row being unmounted. The store has a single slot for it, so at most one row is
 * being renamed. The pencil fills that slot, the field edits it, and finishing empties it before
 * the name goes to the parent. Switching, removing and renaming themselves are left to the
 * callbacks.
 */
import { queryKeys } from '@app/queries/queryKeys';
import { Badge } from '@app/ui/Badge';
import { Button } from '@app/ui/Button';
import { cn } from '@app/ui/cn';
import { DesktopOnly } from '@app/ui/DesktopOnly';
import { IconButton } from '@app/ui/IconButton';
import { Input } from '@app/ui/Input';
import { onFirstClick } from '@app/ui/onFirstClick';
import type { Installation } from '@common/xplane/installation';
import { useQuery } from '@tanstack/react-query';
import { Check, Pencil, Trash2 } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { keepForLater, useSettingsScreenStore } from '../useSettingsScreenStore';

interface InstallationCardProps {
  installation: Installation;
  isActive: boolean;
  /**
   * Blocks switching and removing while another change runs. The pencil stays usable.
   */
  isBusy: boolean;
  onSwitch: () => void;
  onRemove: () => void;
  onRename: (name: string) => void;
}

/** One X-Plane folder, under the name that the pilot gave it. */
export function InstallationCard({
  installation,
  isActive,
  isBusy,
  onSwitch,
  onRemove,
  onRename,
}: InstallationCardProps) {
  const { t } = useTranslation();
  const { id, name, path } = installation;
  // Selects a boolean and not the draft, so typing a name rerenders the field but not every card.
  // Without a draft the left side is undefined, which equals no id.
  const isRenaming = useSettingsScreenStore((state) => state.renamedInstallation?.id === id);
  return (
    <li
      className={cn(
        'flex items-center gap-2 rounded-md border py-2 pr-2 pl-3',
        isActive && 'border-success/40 bg-success/8',
      )}
    >
      <div className="min-w-0 flex-1">
        <div className="flex min-h-7 flex-wrap items-center gap-x-2">
          {isActive && <Check aria-hidden className="size-4 shrink-0 text-success" />}
          {isRenaming ? (
            <NameField onSave={onRename} />
          ) : (
            <span className="truncate font-medium">{name}</span>
          )}
          {isActive && <VersionBadges id={id} />}
        </div>
        <p title={path} className="truncate font-mono text-xs text-muted-foreground">
          {path}
        </p>
      </div>
      {!isRenaming && (
        <DesktopOnly>
          <IconButton
            label={t('settings.xplane.rename')}
            onClick={() => keepForLater({ renamedInstallation: { id, name } })}
          >
            <Pencil />
          </IconButton>
        </DesktopOnly>
      )}
      {!isActive && (
        <>
          <DesktopOnly>
            <Button variant="secondary" size="sm" disabled={isBusy} onClick={onSwitch}>
              {t('settings.xplane.switch')}
            </Button>
          </DesktopOnly>
          <DesktopOnly>
            <IconButton
              label={t('common.remove')}
              disabled={isBusy}
              className="text-destructive"
              onClick={onFirstClick(onRemove)}
            >
              <Trash2 />
            </IconButton>
          </DesktopOnly>
        </>
      )}
    </li>
  );
}

/** Enter and leaving the field save the name; Escape and an empty field leave the old one. */
function NameField({ onSave }: { onSave: (name: string) => void }) {
  const { t } = useTranslation();
  const renamed = useSettingsScreenStore((state) => state.renamedInstallation);
  if (!renamed) return null;
  // A draft of "  Main  " is saved as "Main". One of spaces alone trims to an empty string, so the
  // field closes and the old name stays.
  const finish = () => {
    // Leaving the field follows on Enter, and on Escape.
    const current = useSettingsScreenStore.getState().renamedInstallation;
    // Emptied before the save, so the blur that follows Enter reads null from the store and
    // doesn't save a second time. The value drawn last would not do for that check, as this
    // closure still holds the old draft.
    keepForLater({ renamedInstallation: null });
    const name = current?.name.trim();
    if (name) onSave(name);
  };
  return (
    <Input
      size="xs"
      aria-label={t('settings.xplane.name')}
      className="max-w-72 text-sm"
      maxLength={100}
      autoFocus
      data-own-escape=""
      value={renamed.name}
      onChange={({ target }) =>
        keepForLater({ renamedInstallation: { ...renamed, name: target.value } })
      }
      onBlur={finish}
      onKeyDown={({ key }) => {
        if (key === 'Enter') finish();
        if (key === 'Escape') keepForLater({ renamedInstallation: null });
      }}
    />
  );
}

/** What the last load found in the folder in use. */
function VersionBadges({ id }: { id: string }) {
  const { t } = useTranslation();
  // The id in the key keeps the versions of two folders apart in the cache. The key also begins
  // with the one for the active installation, so invalidating that one refetches the version as
  // well.
  const { data: version } = useQuery({
    queryKey: [...queryKeys.activeInstallation, id, 'version'],
    // The call takes no id and answers for the folder in use, which is why only the active card
    // may draw these badges.
    queryFn: () => appAPI.getXPlaneVersion(),
  });
  // While the answer is on its way, or when there is none, the row simply has no badges.
  if (!version) return null;
  return (
    <>
      <Badge variant="secondary">{version.raw}</Badge>
      {version.isSteam && <Badge variant="outline">{t('settings.xplane.steam')}</Badge>}
    </>
  );
}
