/*
 * Lets the pilot choose size, colour and altitude cues of the own aircraft, with a live preview
 * above the controls. The choices are read from the graphics settings and written back there, and
 * the three previews are drawn from the same values, so a click shows at once on each background.
 * Pixel sizes and colours come from OWNSHIP_STYLE; the tables here add the labels and the order.
 */
import { OWNSHIP_STYLE, type OwnshipColor } from '@app/stores/settings/ownshipStyle';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { cn } from '@app/ui/cn';
import { RadioGroupSetting } from '@app/ui/settings/RadioGroupSetting';
import { SettingGroup } from '@app/ui/settings/SettingGroup';
import { SettingRow } from '@app/ui/settings/SettingRow';
import { SwitchSetting } from '@app/ui/settings/SwitchSetting';
import { useTranslation } from 'react-i18next';
import { OwnshipPreview } from './OwnshipPreview';

/**
 * Each background is a full CSS value. One is a gradient, so it has to be set through background,
 * as backgroundColor would not take it. The label key also serves as the React key and must differ
 * between entries.
 */
const OWNSHIP_PREVIEW_BACKGROUNDS = [
  { labelKey: 'settings.appearance.ownshipPreviewDark', background: '#0b1220' },
  {
    labelKey: 'settings.appearance.ownshipPreviewSatellite',
    background: 'linear-gradient(135deg, #7a6a48 0%, #9a8a5e 40%, #5a6b3f 100%)',
  },
  { labelKey: 'settings.appearance.ownshipPreviewLight', background: '#e5e7eb' },
] as const;

/**
 * The values are stored as they stand and later used to look up the pixel size in
 * OWNSHIP_STYLE.sizes, so a size offered here must have an entry there.
 */
const SIZES = [
  { value: 'small', labelKey: 'settings.appearance.ownshipSizeSmall' },
  { value: 'medium', labelKey: 'settings.appearance.ownshipSizeMedium' },
  { value: 'large', labelKey: 'settings.appearance.ownshipSizeLarge' },
] as const;

/**
 * The satisfies clause checks each colour against OwnshipColor while keeping the literal types. It
 * rejects an unknown colour, but does not demand that every OwnshipColor is listed.
 */
const COLORS = [
  { color: 'white', labelKey: 'settings.appearance.ownshipColorWhite' },
  { color: 'magenta', labelKey: 'settings.appearance.ownshipColorMagenta' },
  { color: 'red', labelKey: 'settings.appearance.ownshipColorRed' },
] as const satisfies { color: OwnshipColor; labelKey: string }[];

/** How the pilot's aircraft is drawn, shown on the kinds of map that there are. */
export function OwnshipLookGroup() {
  const { t } = useTranslation();
  // Size and colour feed both the previews and the controls. The altitude cues go only to their
  // switch, so the previews look the same with them on or off.
  const { ownshipSize, ownshipColor, ownshipAltitudeCues } = useSettingsStore(
    (state) => state.graphics,
  );
  // Each control passes just its own field, for example { ownshipColor: 'red' }, and leaves it to
  // the store to combine that with the rest.
  const update = useSettingsStore((state) => state.updateGraphicsSettings);
  return (
    <SettingGroup
      title={t('settings.appearance.ownship')}
      description={t('settings.appearance.ownshipDesc')}
    >
      <div className="grid grid-cols-3 gap-2 @max-[36rem]/dialog:grid-cols-1">
        {OWNSHIP_PREVIEW_BACKGROUNDS.map(({ labelKey, background }) => (
          <figure key={labelKey} className="min-w-0">
            <div
              className="flex h-20 items-center justify-center overflow-hidden rounded-md border"
              style={{ background }}
            >
              <OwnshipPreview color={ownshipColor} sizePx={OWNSHIP_STYLE.sizes[ownshipSize]} />
            </div>
            <figcaption className="mt-1 truncate text-center text-xs text-muted-foreground">
              {t(labelKey)}
            </figcaption>
          </figure>
        ))}
      </div>
      <div>
        <RadioGroupSetting
          title={t('settings.appearance.ownshipSize')}
          description={t('settings.appearance.ownshipSizeDesc')}
          value={ownshipSize}
          options={SIZES.map(({ value, labelKey }) => ({ value, label: t(labelKey) }))}
          onChange={(size) => update({ ownshipSize: size })}
        />
        <SettingRow
          title={t('settings.appearance.ownshipColor')}
          description={t('settings.appearance.ownshipColorDesc')}
        >
          {COLORS.map(({ color, labelKey }) => {
            // The swatch takes its fill and edge from the style table, so a colour changed there
            // changes here too. As the button has no text, the label is given as title and
            // aria-label, and aria-pressed tells a screen reader what the ring shows to the eye.
            const { fill, edge } = OWNSHIP_STYLE.colors[color];
            return (
              <button
                key={color}
                type="button"
                title={t(labelKey)}
                aria-label={t(labelKey)}
                aria-pressed={color === ownshipColor}
                className={cn(
                  'size-7 rounded-full',
                  color === ownshipColor && 'ring-2 ring-primary ring-offset-2 ring-offset-popover',
                )}
                style={{ background: fill, border: `3px solid ${edge}` }}
                onClick={() => update({ ownshipColor: color })}
              />
            );
          })}
        </SettingRow>
        <SwitchSetting
          title={t('settings.appearance.ownshipAltitudeCues')}
          description={t('settings.appearance.ownshipAltitudeCuesDesc')}
          checked={ownshipAltitudeCues}
          onCheckedChange={(isOn) => update({ ownshipAltitudeCues: isOn })}
        />
      </div>
    </SettingGroup>
  );
}
