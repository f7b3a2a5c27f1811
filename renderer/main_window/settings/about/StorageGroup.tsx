/*
 * Shows where the settings folder and the log file are, with buttons that open them on the
 * desktop. StorageGroup gets both paths from queries and gives each to a Place, which sets the
 * title, the buttons and the path. While a path is unknown, its buttons are disabled and its path
 * line is left out.
 */
import { useConfigPath, useLogPath } from '@app/queries/useAppFacts';
import { Button } from '@app/ui/Button';
import { DesktopOnly } from '@app/ui/DesktopOnly';
import { IconButton } from '@app/ui/IconButton';
import { openPlace } from '@app/ui/openPlace';
import { PathDisplay } from '@app/ui/settings/PathDisplay';
import { SettingGroup } from '@app/ui/settings/SettingGroup';
import { FolderOpen } from 'lucide-react';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';

/** Where the program keeps what it writes. */
export function StorageGroup() {
  const { t } = useTranslation();
  // The path is tested twice below: disabled blocks the button, and the test in onClick narrows
  // the type, so that openPlace gets a string and not undefined.
  const { data: folder } = useConfigPath();
  // This path governs two buttons. Opening the file passes the path on, while openLogFolder takes
  // no argument and uses the path only to know when to be enabled.
  const { data: logFile } = useLogPath();
  return (
    <SettingGroup
      title={t('settings.about.dataStorage')}
      description={t('settings.about.dataStorageDescription')}
    >
      <Place title={t('settings.about.settingsCache')} path={folder}>
        <DesktopOnly>
          <Button
            variant="outline"
            size="xs"
            disabled={!folder}
            onClick={() => folder && void openPlace(folder, appAPI.openConfigFolder)}
          >
            {t('settings.about.openDataFolder')}
          </Button>
        </DesktopOnly>
      </Place>
      <Place title={t('settings.about.logFile')} path={logFile}>
        <DesktopOnly>
          <Button
            variant="outline"
            size="xs"
            disabled={!logFile}
            onClick={() => logFile && void openPlace(logFile, appAPI.openLogFile)}
          >
            {t('settings.about.openLog')}
          </Button>
        </DesktopOnly>
        <DesktopOnly>
          <IconButton
            size="icon-xs"
            label={t('settings.about.openLogFolder')}
            disabled={!logFile}
            onClick={() => void appAPI.openLogFolder()}
          >
            <FolderOpen />
          </IconButton>
        </DesktopOnly>
      </Place>
    </SettingGroup>
  );
}

interface PlaceProps {
  title: string;
  /**
   * Optional because query data is undefined until it has loaded.
   */
  path?: string;
  children: ReactNode;
}

/**
 * The automatic right margin of the title pushes the children to the far end, however many buttons
 * a place has.
 */
function Place({ title, path, children }: PlaceProps) {
  return (
    <div className="flex flex-col gap-1.5">
      <div className="flex items-center gap-1">
        <p className="mr-auto font-medium">{title}</p>
        {children}
      </div>
      {path && <PathDisplay path={path} />}
    </div>
  );
}
