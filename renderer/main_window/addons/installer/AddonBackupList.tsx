/*
 * Lists the backups with their name, former place, date and size, and lets the pilot open or
 * delete each one. The rows come from useAddonBackups, and a deletion goes from the trash button
 * through the question to useDeleteBackup. With no backups the whole section is left out, heading
 * included.
 */
import { tellFailure } from '@app/addons/tellFailure';
import { useDeleteQuestion } from '@app/addons/useDeleteQuestion';
import { IconButton } from '@app/ui/IconButton';
import { onFirstClick } from '@app/ui/onFirstClick';
import { openPlace } from '@app/ui/openPlace';
import { formatShortDate } from '@app/units/formatTime';
import type { AddonBackup } from '@common/addons/addonBackup';
import { fileBaseName } from '@common/text/fileBaseName';
import { FolderOpen, Trash2 } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { formatAddonSize } from './formatAddonSize';
import { useAddonBackups, useDeleteBackup } from './installerQueries';

/**
 * Cuts off the last part of a path together with the separator before it, for either kind of
 * slash: "Aircraft/Extra/C172" becomes "Aircraft/Extra". A path of one part, such as "C172",
 * becomes empty.
 */
const folderAbove = (path: string) => path.replace(/[/\\]?[^/\\]*$/, '');

/** What clean installs and new versions took the place of. */
export function AddonBackupList() {
  const { t } = useTranslation();
  // The empty default also covers loading and a failed read, so the section stays hidden in both
  // cases.
  const { data: backups = [] } = useAddonBackups();
  // One mutation serves all rows, so a running deletion disables the trash button in each of them.
  const { mutateAsync: deleteBackup, isPending: isDeleting } = useDeleteBackup();
  const { ask, dialog } = useDeleteQuestion(t('addonManager.installer.backups.throwAway'));
  // This return has to stay below the hooks, since React needs the same hooks in the same order on
  // each render.
  if (backups.length === 0) return null;

  // Two paths are in play: addonPath gives the name that the pilot knows, and path is the backup
  // itself, which is what gets opened or deleted. Swapping them would aim the deletion at the
  // add-on's own place.
  const throwAway = ({ path, addonPath }: AddonBackup) => {
    const name = fileBaseName(addonPath);
    const question = t('addonManager.installer.backups.confirm', { name });
    // Nothing is deleted before ask runs this callback, and a failure is reported through
    // tellFailure.
    ask(question, () => void tellFailure('addon_install', deleteBackup(path)));
  };
  return (
    <section className="mt-1">
      <h3 className="font-semibold">{t('addonManager.installer.backups.title')}</h3>
      <p className="text-muted-foreground">{t('addonManager.installer.backups.hint')}</p>
      <ul className="-mx-2 mt-1">
        {backups.map((backup) => (
          <li
            key={backup.path}
            className="flex h-9 items-center gap-3 rounded-md pr-1 pl-2 hover:bg-accent/50"
          >
            <span title={backup.path} className="min-w-0 flex-1 truncate">
              <span className="font-medium">{fileBaseName(backup.addonPath)}</span>
              <span className="pl-2 text-muted-foreground">{folderAbove(backup.addonPath)}</span>
            </span>
            <span className="shrink-0 text-muted-foreground">
              {formatShortDate(new Date(backup.replacedAt))}
            </span>
            <span className="w-16 shrink-0 text-right">{formatAddonSize(backup.bytes)}</span>
            <span className="flex shrink-0">
              <IconButton
                size="icon-xs"
                label={t('addonManager.installed.openFolder')}
                onClick={() => void openPlace(backup.path)}
              >
                <FolderOpen />
              </IconButton>
              <IconButton
                size="icon-xs"
                label={t('addonManager.installer.backups.throwAway')}
                className="hover:text-destructive"
                disabled={isDeleting}
                onClick={onFirstClick(() => throwAway(backup))}
              >
                <Trash2 />
              </IconButton>
            </span>
          </li>
        ))}
      </ul>
      {dialog}
    </section>
  );
}
