/*
 * Edits the list of environment variables in the launcher settings. A name and a value are typed
 * into two fields, whose text is kept in the settings screen store until it is added. Adding
 * checks the name, replaces an entry of the same name and empties both fields. Saved variables
 * appear below as badges that can be removed.
 */
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { IconButton } from '@app/ui/IconButton';
import { Input } from '@app/ui/Input';
import { SettingGroup } from '@app/ui/settings/SettingGroup';
import { SettingHint } from '@app/ui/settings/SettingHint';
import { ENV_VAR_NAME } from '@common/sim/launcher';
import { Plus } from 'lucide-react';
import type { KeyboardEvent } from 'react';
import { useTranslation } from 'react-i18next';
import { keepForLater, useSettingsScreenStore } from '../useSettingsScreenStore';
import { RemovableBadge } from './RemovableBadge';

/** Variables for X-Plane's process. A name that is there already gets the new value. */
export function EnvironmentVariables() {
  const { t } = useTranslation();
  const variables = useSettingsStore((state) => state.launcher.launchEnv);
  const update = useSettingsStore((state) => state.updateLauncherSettings);
  const typed = useSettingsScreenStore((state) => state.launchVariable);
  // Only the name is trimmed. The value is saved exactly as typed, since spaces may belong to it.
  const name = typed.name.trim();
  // An empty name doesn't count as invalid, so no error shows before anything is typed; add and
  // its button check for it separately.
  const isInvalid = name !== '' && !ENV_VAR_NAME.test(name);
  // Returns a new array and leaves the stored one untouched. Names are compared exactly, so "Path"
  // and "PATH" are two variables.
  const without = (removed: string) => variables.filter((one) => one.name !== removed);

  const add = () => {
    // Repeats the button's disabled condition, because Enter in either field calls add without
    // going through the button.
    if (name === '' || isInvalid) return;
    // Filtering first keeps names unique, which the badges need for their keys. A replaced
    // variable moves to the end: with A=1 and B=2 saved, adding A=3 gives B=2, A=3.
    update({ launchEnv: [...without(name), { name, value: typed.value }] });
    keepForLater({ launchVariable: { name: '', value: '' } });
  };
  // Both fields share one stored object, so the other field's text is spread in or it would be
  // lost on a keystroke.
  const type = (changes: Partial<typeof typed>) =>
    keepForLater({ launchVariable: { ...typed, ...changes } });
  const onKeyDown = ({ key }: KeyboardEvent) => key === 'Enter' && add();

  return (
    <SettingGroup
      title={t('settings.launcher.env')}
      description={t('settings.launcher.envDescription')}
    >
      <div className="flex items-center gap-2">
        <Input
          size="sm"
          className="w-2/5 font-mono"
          aria-label={t('settings.launcher.envNamePlaceholder')}
          placeholder={t('settings.launcher.envNamePlaceholder')}
          aria-invalid={isInvalid}
          value={typed.name}
          onChange={({ target }) => type({ name: target.value })}
          onKeyDown={onKeyDown}
        />
        <span className="font-mono text-muted-foreground">=</span>
        <Input
          data-secret
          size="sm"
          className="flex-1 font-mono"
          aria-label={t('settings.launcher.envValuePlaceholder')}
          placeholder={t('settings.launcher.envValuePlaceholder')}
          value={typed.value}
          onChange={({ target }) => type({ value: target.value })}
          onKeyDown={onKeyDown}
        />
        <IconButton
          variant="outline"
          label={t('common.add')}
          disabled={name === '' || isInvalid}
          onClick={add}
        >
          <Plus />
        </IconButton>
      </div>
      {isInvalid && (
        <SettingHint className="text-destructive">
          {t('settings.launcher.envInvalidName')}
        </SettingHint>
      )}
      {variables.length > 0 && (
        // Some hold a key.
        <ul data-secret className="flex flex-wrap gap-1.5">
          {variables.map((one) => (
            <RemovableBadge
              key={one.name}
              text={`${one.name}=${one.value}`}
              name={one.name}
              onRemove={() => update({ launchEnv: without(one.name) })}
            />
          ))}
        </ul>
      )}
    </SettingGroup>
  );
}
