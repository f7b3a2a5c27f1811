/*
 * Puts the folders on one settings page: warnings on top, then a card for each folder, then either
 * the button to pick another or the box that names the one just picked. The list and the active
 * folder come from queries, the draft from the settings screen store and the changes from one
 * hook. A change goes out through a callback and comes back through refetched queries, so the page
 * keeps no copy of the list that could go stale.
 */
import { useActiveInstallation, useInstallations } from '@app/queries/useAppFacts';
import { Alert, AlertDescription } from '@app/ui/Alert';
import { Button } from '@app/ui/Button';
import { DesktopOnly } from '@app/ui/DesktopOnly';
import { Spinner } from '@app/ui/Spinner';
import { SettingGroup } from '@app/ui/settings/SettingGroup';
import { FolderPlus, TriangleAlert } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { SettingsPage } from '../SettingsPage';
import { useIsXPlaneAway } from '../useIsXPlaneAway';
import { useSettingsScreenStore } from '../useSettingsScreenStore';
import { InstallationCard } from './InstallationCard';
import { NewInstallationBox } from './NewInstallationBox';
import { useInstallationChanges } from './useInstallationChanges';

/** The X-Plane folders that the pilot flies from, and the one in use. */
export function XPlaneSettingsTab({ isShown }: { isShown: boolean }) {
  const { t } = useTranslation();
  // The empty list stands in until the query answers, so the page is drawn at once, without cards.
  const { data: installations = [] } = useInstallations();
  // Until this is known, no card counts as active.
  const { data: active } = useActiveInstallation();
  // The hook looks again every five seconds while the tab is shown, so the warning goes by itself
  // once the folder is back.
  const isAway = useIsXPlaneAway(isShown);
  // A boolean again, so typing the new name rerenders the box and not the whole page.
  const isNaming = useSettingsScreenStore((state) => state.newInstallation !== null);
  // Called once for the whole page, because isBusy and error are local state of the hook. A card
  // with its own call would neither block the other cards nor show its error up here.
  const { isBusy, error, browse, add, switchTo, remove, rename } = useInstallationChanges();
  return (
    <SettingsPage tab="xplane" description={t('settings.xplane.description')}>
      {isAway && (
        <Alert variant="warning">
          <TriangleAlert />
          <AlertDescription>{t('setup.missing')}</AlertDescription>
        </Alert>
      )}
      {error && (
        <Alert variant="destructive">
          <TriangleAlert />
          <AlertDescription>{error}</AlertDescription>
        </Alert>
      )}
      <SettingGroup title={t('settings.xplane.installations')}>
        <ul className="flex flex-col gap-2">
          {installations.map((installation) => (
            <InstallationCard
              key={installation.id}
              installation={installation}
              isActive={installation.id === active?.id}
              isBusy={isBusy}
              onSwitch={() => void switchTo(installation)}
              onRemove={() => void remove(installation)}
              onRename={(name) => void rename(installation, name)}
            />
          ))}
        </ul>
        {isNaming ? (
          <NewInstallationBox isBusy={isBusy} onAdd={add} />
        ) : (
          <DesktopOnly>
            <Button
              variant="outline"
              size="sm"
              className="self-start"
              disabled={isBusy}
              onClick={() => void browse()}
            >
              {isBusy ? <Spinner /> : <FolderPlus />}
              {t('settings.xplane.addInstallation')}
            </Button>
          </DesktopOnly>
        )}
      </SettingGroup>
    </SettingsPage>
  );
}
