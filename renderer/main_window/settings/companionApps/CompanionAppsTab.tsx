/*
 * Lists the saved companion apps, offers suggested ones, and opens one dialog for all of them. The
 * list comes from the store, so a change made by a row or by the dialog shows up here without
 * being passed back. Which program is being edited is local state: the edit, add and suggestion
 * buttons set it, and closing the dialog clears it. A row's switch, start and remove buttons act
 * at once, with no dialog.
 */
import { startCompanionApp } from '@app/simlink/launch/action/startCompanionApp';
import { type CompanionApp, useCompanionAppsStore } from '@app/stores/useCompanionAppsStore';
import { Button } from '@app/ui/Button';
import { IconButton } from '@app/ui/IconButton';
import { onFirstClick } from '@app/ui/onFirstClick';
import { Switch } from '@app/ui/Switch';
import { EmptyNotice } from '@app/ui/settings/EmptyNotice';
import { SettingGroup } from '@app/ui/settings/SettingGroup';
import { SettingRow } from '@app/ui/settings/SettingRow';
import { formatAmount } from '@app/units/amounts';
import { Pencil, Play, Plus, Trash2 } from 'lucide-react';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { SettingsPage } from '../SettingsPage';
import { CompanionAppDialog, type EditedCompanionApp } from './CompanionAppDialog';
import { COMPANION_APP_PRESETS } from './companionAppPresets';

/** The programs that the pilot uses beside X-Plane. They run on the computer, and are set up there. */
export function CompanionAppsTab() {
  const { t } = useTranslation();
  // A remote client gets the notice instead of AppGroups, so the start buttons and the dialog with
  // its file browser are never mounted there.
  return (
    <SettingsPage tab="companion-apps" description={t('settings.companionApps.description')}>
      {appAPI.isRemoteClient ? <EmptyNotice message={t('tablet.desktopOnly')} /> : <AppGroups />}
    </SettingsPage>
  );
}

/**
 * A suggestion opens the dialog prefilled instead of being saved directly, so its path can be
 * corrected first. Its own id, description and path hints are taken out, and the arguments and
 * delay pass through in the rest. A system without a hint gives an undefined path, which the form
 * shows as empty. Suggestions are matched to saved programs by name, ignoring case, so renaming a
 * saved one makes its suggestion available again.
 */
function AppGroups() {
  const { t } = useTranslation();
  const apps = useCompanionAppsStore((state) => state.tools);
  // Null means closed, an object with a null id means a new program, and a saved app means an edit
  // of that app.
  const [edited, setEdited] = useState<EditedCompanionApp | null>(null);
  return (
    <>
      <SettingGroup title={t('settings.companionApps.yours')}>
        {apps.length === 0 ? (
          <EmptyNotice message={t('settings.companionApps.empty')} />
        ) : (
          <ul className="divide-y rounded-md border">
            {apps.map((app) => (
              <AppRow key={app.id} app={app} onEdit={() => setEdited(app)} />
            ))}
          </ul>
        )}
        <Button
          variant="outline"
          size="sm"
          className="self-start"
          onClick={() => setEdited({ id: null })}
        >
          <Plus />
          {t('settings.companionApps.addButton')}
        </Button>
      </SettingGroup>
      <SettingGroup title={t('settings.companionApps.suggested')}>
        <div>
          {COMPANION_APP_PRESETS.map(({ id, name, descriptionKey, pathHints, ...preset }) => (
            <SettingRow key={id} title={name} description={t(descriptionKey)}>
              <Button
                variant="secondary"
                size="sm"
                disabled={apps.some((app) => app.name.toLowerCase() === name.toLowerCase())}
                onClick={() =>
                  setEdited({ ...preset, id: null, name, exePath: pathHints[appAPI.platform] })
                }
              >
                {t('settings.companionApps.add')}
              </Button>
            </SettingRow>
          ))}
        </div>
      </SettingGroup>
      <CompanionAppDialog edited={edited} onClose={() => setEdited(null)} />
    </>
  );
}

/**
 * Starting uses the app as it is stored. Starting and removing both go through onFirstClick, while
 * editing does not.
 */
function AppRow({ app, onEdit }: { app: CompanionApp; onEdit: () => void }) {
  const { t } = useTranslation();
  // The switch sends just its own field to the store, so the name, path and the rest need not be
  // repeated.
  const update = useCompanionAppsStore((state) => state.updateTool);
  const remove = useCompanionAppsStore((state) => state.removeTool);
  const { id, name, exePath, args, delayBeforeXPlaneSec: seconds, autoLaunch } = app;
  // False at 0 seconds, so a program without a delay shows no text for it. With arguments
  // "--start-service" and 10 seconds, the line holds both, joined by a comma; with neither, the
  // line is left out altogether.
  const delay =
    seconds > 0 && t('settings.companionApps.delayInline', { seconds: formatAmount(seconds) });
  return (
    <li className="flex items-center gap-1 py-1.5 pr-1 pl-3">
      <div className="min-w-0 flex-1">
        <p className="truncate font-medium">{name}</p>
        <p title={exePath} className="truncate font-mono text-xs text-muted-foreground">
          {exePath}
        </p>
        {(args || delay) && (
          <p className="truncate text-xs text-muted-foreground">
            {args && <span className="font-mono">{args}</span>}
            {args && delay && ', '}
            {delay}
          </p>
        )}
      </div>
      <span aria-hidden className="text-xs text-muted-foreground @max-[36rem]/dialog:hidden">
        {t('settings.companionApps.autoLaunch')}
      </span>
      <Switch
        aria-label={t('common.labelled', {
          label: name,
          value: t('settings.companionApps.autoLaunch'),
        })}
        className="mx-2"
        checked={autoLaunch}
        onCheckedChange={(isOn) => update(id, { autoLaunch: isOn })}
      />
      <IconButton
        label={t('settings.companionApps.tryOut')}
        onClick={onFirstClick(() => void startCompanionApp(app))}
      >
        <Play />
      </IconButton>
      <IconButton label={t('common.edit')} onClick={onEdit}>
        <Pencil />
      </IconButton>
      <IconButton label={t('common.remove')} onClick={onFirstClick(() => remove(id))}>
        <Trash2 />
      </IconButton>
    </li>
  );
}
