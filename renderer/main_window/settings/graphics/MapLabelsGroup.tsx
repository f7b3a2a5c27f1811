/*
 * Lets the pilot choose which kinds of reference labels are shown, and how bright and large they
 * are. Values come from one referenceLabels object in the map settings, and each change writes
 * that whole object back through a local update helper. The sliders work in percent while the
 * store keeps shares, so values are converted on the way in and out.
 */
import {
  REFERENCE_LABEL_CATEGORIES,
  type ReferenceLabelSettings,
} from '@app/stores/settings/referenceLabels';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { SettingGroup } from '@app/ui/settings/SettingGroup';
import { SliderSetting } from '@app/ui/settings/SliderSetting';
import { Toggle } from '@app/ui/Toggle';
import { useTranslation } from 'react-i18next';

/**
 * Rounds because binary fractions don't multiply cleanly: 0.55 * 100 gives 55.00000000000001,
 * which would miss the slider's step of 5.
 */
const percent = (share: number) => Math.round(share * 100);

/** The names that lie over maps without their own. */
export function MapLabelsGroup() {
  const { t } = useTranslation();
  const labels = useSettingsStore((state) => state.map.referenceLabels);
  const updateMapSettings = useSettingsStore((state) => state.updateMapSettings);
  // Merges one level deep only. A toggle therefore has to spread show itself, or the other
  // categories would be lost.
  const update = (changes: Partial<ReferenceLabelSettings>) =>
    updateMapSettings({ referenceLabels: { ...labels, ...changes } });
  // The sliders keep brightness between 0.5 and 1 and sizeScale between 0.8 and 1.6; a commit of
  // 120 is stored as 1.2.
  const { show, brightness, sizeScale } = labels;
  return (
    <SettingGroup
      title={t('settings.graphics.mapLabels')}
      description={t('settings.graphics.mapLabelsDesc')}
    >
      <div className="flex flex-wrap gap-1.5">
        {REFERENCE_LABEL_CATEGORIES.map((category) => (
          <Toggle
            key={category}
            variant="subtle"
            size="xs"
            pressed={show[category]}
            onPressedChange={(isOn) => update({ show: { ...show, [category]: isOn } })}
          >
            {t(`settings.graphics.labelCategory.${category}`)}
          </Toggle>
        ))}
      </div>
      <div>
        <SliderSetting
          title={t('settings.graphics.labelBrightness')}
          value={percent(brightness)}
          defaultValue={100}
          min={50}
          max={100}
          step={5}
          onCommit={(next) => update({ brightness: next / 100 })}
          resetLabel={t('settings.appearance.zoomReset')}
        />
        <SliderSetting
          title={t('settings.graphics.labelSize')}
          value={percent(sizeScale)}
          defaultValue={100}
          min={80}
          max={160}
          step={10}
          onCommit={(next) => update({ sizeScale: next / 100 })}
          resetLabel={t('settings.appearance.zoomReset')}
        />
      </div>
    </SettingGroup>
  );
}
