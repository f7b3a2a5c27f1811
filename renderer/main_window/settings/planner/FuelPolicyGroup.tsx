/*
 * Shows three sliders and a switch for what is planned on top of the trip fuel, and writes each to
 * the planner settings. The sliders store on commit, in the units the settings use: minutes for
 * reserve and taxi, percent for contingency. The default values are passed to the sliders here
 * along with the label for resetting.
 */
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { SettingGroup } from '@app/ui/settings/SettingGroup';
import { SliderSetting } from '@app/ui/settings/SliderSetting';
import { SwitchSetting } from '@app/ui/settings/SwitchSetting';
import { formatDurationShort } from '@app/units/formatTime';
import { useTranslation } from 'react-i18next';

/**
 * The formatter takes seconds, while the settings hold minutes: a reserve of 45 is passed on as
 * 2700.
 */
const formatMinutes = (minutes: number) => formatDurationShort(minutes * 60);

/** What an estimate adds to the fuel for the trip. */
export function FuelPolicyGroup() {
  const { t } = useTranslation();
  const { reserveMinutes, contingencyPercent, taxiMinutes, windsAloft } = useSettingsStore(
    (state) => state.planner,
  );
  const update = useSettingsStore((state) => state.updatePlannerSettings);
  const resetLabel = t('settings.planner.reset');
  // The reserve slider ends at 120 minutes, or at the stored value if that is larger. With 150
  // stored it reaches to 150, so the handle still has a place; once a lower value is stored, the
  // end moves back with it, down to 120.
  return (
    <SettingGroup title={t('settings.planner.fuel')}>
      <div>
        <SliderSetting
          title={t('settings.planner.reserve')}
          description={t('settings.planner.reserveDesc')}
          value={reserveMinutes}
          defaultValue={45}
          min={0}
          max={Math.max(120, reserveMinutes)}
          step={5}
          formatValue={formatMinutes}
          onCommit={(minutes) => update({ reserveMinutes: minutes })}
          resetLabel={resetLabel}
        />
        <SliderSetting
          title={t('settings.planner.contingency')}
          description={t('settings.planner.contingencyDesc')}
          value={contingencyPercent}
          defaultValue={5}
          min={0}
          max={15}
          step={1}
          onCommit={(percent) => update({ contingencyPercent: percent })}
          resetLabel={resetLabel}
        />
        <SliderSetting
          title={t('settings.planner.taxi')}
          description={t('settings.planner.taxiDesc')}
          value={taxiMinutes}
          defaultValue={10}
          min={0}
          max={30}
          step={1}
          formatValue={formatMinutes}
          onCommit={(minutes) => update({ taxiMinutes: minutes })}
          resetLabel={resetLabel}
        />
        <SwitchSetting
          title={t('settings.planner.windsAloft')}
          description={t('settings.planner.windsAloftDesc')}
          checked={windsAloft}
          onCheckedChange={(isOn) => update({ windsAloft: isOn })}
        />
      </div>
    </SettingGroup>
  );
}
