/*
 * Draws a radio group for each kind of value, with a formatted sample as its description. The
 * kinds and their options come from the tables in `unitChoices`, while the current choice is read
 * from the map settings in the store and written back there. The component therefore keeps no
 * state of its own.
 */
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { RadioGroupSetting } from '@app/ui/settings/RadioGroupSetting';
import { SettingGroup } from '@app/ui/settings/SettingGroup';
import { useUnits } from '@app/units/useUnits';
import { useTranslation } from 'react-i18next';
import { SettingsPage } from '../SettingsPage';
import { MEASUREMENTS, NAVIGATION_VALUES, UNIT_SAMPLES } from './unitChoices';

/** The units in which values are shown. */
export function UnitsTab() {
  const { t } = useTranslation();
  return (
    <SettingsPage tab="units" description={t('settings.units.description')}>
      <SettingGroup title={t('settings.units.measurements')}>
        <div>
          {MEASUREMENTS.map((choice) => (
            <UnitChoice key={choice.kind} {...choice} layout="inline" />
          ))}
        </div>
      </SettingGroup>
      <SettingGroup title={t('settings.units.navigation')}>
        <div>
          {NAVIGATION_VALUES.map((choice) => (
            <UnitChoice key={choice.kind} {...choice} layout="stacked" />
          ))}
        </div>
      </SettingGroup>
    </SettingsPage>
  );
}

/**
 * Taken from the tables themselves, so `kind` stays a literal type and fits the translation key,
 * `units` and `UNIT_SAMPLES` without casts.
 */
type UnitChoiceProps = (typeof MEASUREMENTS | typeof NAVIGATION_VALUES)[number] & {
  layout: 'inline' | 'stacked';
};

/** One kind of value, and how it looks as it is chosen. */
function UnitChoice({ kind, options, layout }: UnitChoiceProps) {
  const { t } = useTranslation();
  const units = useSettingsStore((state) => state.map.units);
  // A choice is sent as the whole `units` record with one kind replaced, so the other kinds keep
  // their values.
  const update = useSettingsStore((state) => state.updateMapSettings);
  const formatters = useUnits();
  return (
    <RadioGroupSetting<string>
      title={t(`settings.units.${kind}`)}
      description={<span className="font-mono">{UNIT_SAMPLES[kind](formatters)}</span>}
      layout={layout}
      value={units[kind]}
      options={options.map(({ value, labelKey }) => ({ value, label: t(labelKey) }))}
      onChange={(value) => update({ units: { ...units, [kind]: value } })}
    />
  );
}
