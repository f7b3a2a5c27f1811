/*
 * Offers the preset base maps and the pilot's own as buttons, with a field below to add another by
 * its address. The selected map is known by its URL alone, which each button compares with the
 * stored one. A typed address passes through refuseMapStyle before it is saved, and is selected as
 * soon as it has been added. The typed text and the reason for a refusal live in the settings
 * screen store, while the styles themselves live in the map settings.
 */
import { createUuid } from '@app/stores/createUuid';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { Button } from '@app/ui/Button';
import { cn } from '@app/ui/cn';
import { Input } from '@app/ui/Input';
import { Label } from '@app/ui/Label';
import { onFirstClick } from '@app/ui/onFirstClick';
import { SettingHint } from '@app/ui/settings/SettingHint';
import { MAP_STYLE_PRESETS } from '@common/settings/mapStyles';
import { Plus, X } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { keepForLater, useSettingsScreenStore } from '../useSettingsScreenStore';
import { refuseMapStyle, styleNameFromUrl } from './mapStyleRefusal';

/**
 * Given to the hint as a parameter, so the translations need not spell the pattern out.
 */
const PLACEHOLDER = '{z}/{x}/{y}';

/** The base maps that come with the program, and the pilot's own. */
export function MapStylePicker() {
  const { t } = useTranslation();
  // A button is active when its url equals mapStyleUrl. Two styles with the same address would
  // both light up, which the 'duplicate' refusal prevents for newly added ones.
  const { mapStyleUrl, userMapStyles } = useSettingsStore((state) => state.map);
  const update = useSettingsStore((state) => state.updateMapSettings);
  const remove = useSettingsStore((state) => state.removeUserMapStyle);
  // Stands in for a saved style whose name is undefined. An empty name would be kept, since a
  // destructuring default applies to undefined only.
  const fallbackName = t('settings.graphics.customStyleFallbackName');
  const select = (url: string) => update({ mapStyleUrl: url });
  return (
    <>
      <div className="grid grid-cols-2 gap-2 md:grid-cols-4">
        {MAP_STYLE_PRESETS.map(({ id, name, url }) => (
          <MapStyleButton
            key={id}
            label={name}
            isActive={url === mapStyleUrl}
            onSelect={() => select(url)}
          />
        ))}
        {userMapStyles.map(({ id, name = fallbackName, url }) => (
          <MapStyleButton
            key={id}
            label={name}
            url={url}
            isActive={url === mapStyleUrl}
            onSelect={() => select(url)}
            onRemove={() => remove(id)}
          />
        ))}
      </div>
      <NewMapStyle onSelect={select} />
    </>
  );
}

interface MapStyleButtonProps {
  label: string;
  /** Of a style that the pilot added. */
  url?: string;
  isActive: boolean;
  onSelect: () => void;
  /**
   * Left out for presets. Its presence alone decides whether the remove button is drawn and
   * whether the label gets extra padding on the right to make room for it.
   */
  onRemove?: () => void;
}

/**
 * The remove button lies beside the select button and over its corner, not inside it. Nested
 * buttons are invalid HTML, and a click on the inner one would bubble up and select the style as
 * well.
 */
function MapStyleButton({ label, url, isActive, onSelect, onRemove }: MapStyleButtonProps) {
  const { t } = useTranslation();
  return (
    <div className="relative flex min-w-0">
      <Button
        variant="outline"
        size="sm"
        title={url}
        aria-pressed={isActive}
        className={cn('min-w-0 flex-1', onRemove && 'pr-8')}
        onClick={onSelect}
      >
        <span className="truncate">{label}</span>
      </Button>
      {onRemove && (
        <button
          type="button"
          aria-label={t('settings.graphics.customStyleRemove', { name: label })}
          className="absolute top-1 right-1 grid size-6 place-items-center rounded-sm text-muted-foreground hover:bg-accent hover:text-foreground"
          onClick={onFirstClick(onRemove)}
        >
          <X aria-hidden className="size-3.5" />
        </button>
      )}
    </div>
  );
}

/** Takes the address of a map that the pilot knows. */
function NewMapStyle({ onSelect }: { onSelect: (url: string) => void }) {
  const { t } = useTranslation();
  const userStyles = useSettingsStore((state) => state.map.userMapStyles);
  const addUserMapStyle = useSettingsStore((state) => state.addUserMapStyle);
  // Kept outside the component, so a half-typed address and its refusal are still there when the
  // field is mounted again.
  const { address, refusal } = useSettingsScreenStore((state) => state.mapStyle);

  // Runs from the button and from Enter. The button is disabled for a blank address but Enter is
  // not, so refuseMapStyle gets to judge an empty string too.
  const add = () => {
    // The trimmed address is checked, named, saved and selected, so stray spaces can't hide a
    // duplicate.
    const url = address.trim();
    const problem = refuseMapStyle(url, userStyles);
    if (problem) {
      // Keeps the text as it was typed, so that it can be corrected. The next keystroke sets
      // refusal back to null and brings the usual hint back.
      keepForLater({ mapStyle: { address, refusal: problem } });
      return;
    }
    const name = styleNameFromUrl(url, t('settings.graphics.customStyleFallbackName'));
    addUserMapStyle({ id: `user-${createUuid()}`, name, url });
    onSelect(url);
    // Reached only after a successful add; a refused address stays in the field.
    keepForLater({ mapStyle: { address: '', refusal: null } });
  };
  return (
    <div className="flex flex-col gap-1.5">
      <Label htmlFor="map-style-url" className="text-xs">
        {t('settings.graphics.customStyleUrl')}
      </Label>
      <div className="flex gap-2">
        <Input
          id="map-style-url"
          // Many hold a key.
          data-secret
          size="sm"
          className="flex-1 font-mono"
          placeholder={t('settings.graphics.customStylePlaceholder')}
          aria-invalid={refusal !== null}
          value={address}
          onChange={({ target }) =>
            keepForLater({ mapStyle: { address: target.value, refusal: null } })
          }
          onKeyDown={({ key }) => key === 'Enter' && add()}
        />
        <Button variant="outline" size="sm" disabled={address.trim() === ''} onClick={add}>
          <Plus />
          {t('settings.graphics.customStyleAdd')}
        </Button>
      </div>
      <SettingHint className={cn(refusal && 'text-destructive')}>
        {t(
          refusal
            ? `settings.graphics.mapStyleError.${refusal}`
            : 'settings.graphics.customStyleHint',
          { placeholder: PLACEHOLDER },
        )}
      </SettingHint>
    </div>
  );
}
