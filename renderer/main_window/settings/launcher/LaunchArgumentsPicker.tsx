/*
 * Manages the extra arguments for X-Plane's command line. An argument comes from the catalogue or
 * from the text field, and both ways end in withArguments, whose result replaces the saved list.
 * One that wants a value makes a detour: picking it fills the field, where the pilot completes and
 * adds it. Arguments given for the current session are shown apart, without a remove button,
 * because they come from the command line flags and not from the settings.
 */
import { useCliFlags } from '@app/queries/useAppFacts';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { Badge } from '@app/ui/Badge';
import { IconButton } from '@app/ui/IconButton';
import { Input } from '@app/ui/Input';
import { SettingGroup } from '@app/ui/settings/SettingGroup';
import { SettingHint } from '@app/ui/settings/SettingHint';
import { Plus } from 'lucide-react';
import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { keepForLater, useSettingsScreenStore } from '../useSettingsScreenStore';
import { LaunchArgumentCatalogue } from './LaunchArgumentCatalogue';
import { wantsValue, withArguments } from './launchArguments';
import { RemovableBadge } from './RemovableBadge';

/** What X-Plane gets on its command line, picked from a list or typed. */
export function LaunchArgumentsPicker() {
  const { t } = useTranslation();
  const saved = useSettingsStore((state) => state.launcher.customLaunchArgs);
  const update = useSettingsStore((state) => state.updateLauncherSettings);
  const { data: flags } = useCliFlags();
  // Falls back to an empty list while the query has no data, so the session block stays hidden
  // until there is something to show. It also sets the heading over the saved arguments: with
  // session arguments present they get a plain title, otherwise one with their count.
  const ofSession = flags?.xpArgs ?? [];
  const text = useSettingsScreenStore((state) => state.launchArgument);
  // The text lives in the settings screen store, so it outlasts this component, and a pick from
  // the catalogue can fill the field in the same way as typing.
  const setText = (launchArgument: string) => keepForLater({ launchArgument });
  // Shared with the catalogue, which moves the focus here on closing when the field holds text.
  const field = useRef<HTMLInputElement>(null);

  // Builds the new list from the saved one and the added text, then stores it whole. The badges
  // use the argument as their key, so the list must stay free of duplicates. Removing one filters
  // by equal text, not by position.
  const add = (added: string) => update({ customLaunchArgs: withArguments(saved, added) });
  // For the button and for Enter. A picked argument that needs no value skips this and calls add
  // directly, so text already in the field is left alone.
  const addTyped = () => {
    add(text);
    // Empties the field so that a second Enter doesn't add the same text again.
    setText('');
  };
  return (
    <SettingGroup
      title={t('settings.xplane.launchArgs')}
      description={t('settings.xplane.launchArgsDescription')}
    >
      {ofSession.length > 0 && (
        <div className="flex flex-col gap-1.5">
          <p className="text-xs font-medium">{t('settings.xplane.launchArgsSessionTitle')}</p>
          <SettingHint>{t('settings.xplane.launchArgsSessionSubtext')}</SettingHint>
          <ul className="flex flex-wrap gap-1.5">
            {ofSession.map((argument, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: the same one can be given twice.
              <li key={index}>
                <Badge variant="secondary" className="font-mono">
                  {argument}
                </Badge>
              </li>
            ))}
          </ul>
        </div>
      )}
      <div className="flex items-center gap-2">
        <LaunchArgumentCatalogue
          saved={saved}
          valueField={field}
          onPick={(argument) => (wantsValue(argument) ? setText(argument) : add(argument))}
        />
        <Input
          ref={field}
          size="sm"
          className="flex-1 font-mono"
          aria-label={t('settings.xplane.launchArgs')}
          placeholder={t('settings.xplane.launchArgsPlaceholder')}
          value={text}
          onChange={({ target }) => setText(target.value)}
          onKeyDown={({ key }) => key === 'Enter' && addTyped()}
        />
        <IconButton
          variant="outline"
          label={t('common.add')}
          disabled={text.trim() === ''}
          onClick={addTyped}
        >
          <Plus />
        </IconButton>
      </div>
      {saved.length > 0 && (
        <div className="flex flex-col gap-1.5">
          <p className="text-xs font-medium text-success">
            {ofSession.length > 0
              ? t('settings.xplane.launchArgsSavedTitle')
              : t('settings.xplane.launchArgsActive', { count: saved.length })}
          </p>
          <ul className="flex flex-wrap gap-1.5">
            {saved.map((argument) => (
              <RemovableBadge
                key={argument}
                text={argument}
                onRemove={() =>
                  update({ customLaunchArgs: saved.filter((one) => one !== argument) })
                }
              />
            ))}
          </ul>
        </div>
      )}
    </SettingGroup>
  );
}
