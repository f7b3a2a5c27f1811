/*
 * Lets the pilot change the flight strip's settings, as a full page or as a panel, both built from
 * the same four groups. Each group takes what it needs from the settings store and writes changes
 * straight back, so there is no draft and no saving step. StripReadouts reads the same flightStrip
 * settings, including the fields and the wheel switch that are set here. A group can therefore be
 * moved within either layout without passing anything to it.
 */
import { STRIP_SCALE_RANGE } from '@app/stores/settings/flightStripReadouts';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { cn } from '@app/ui/cn';
import { SettingGroup } from '@app/ui/settings/SettingGroup';
import { SettingHint } from '@app/ui/settings/SettingHint';
import { SettingsTabHeader } from '@app/ui/settings/SettingsTabHeader';
import { SliderSetting } from '@app/ui/settings/SliderSetting';
import { SwitchSetting } from '@app/ui/settings/SwitchSetting';
import { useTranslation } from 'react-i18next';
import { StripReadoutList } from './StripReadoutList';
import { STRIP_EXTRAS, stripFieldKey } from './stripFieldTexts';

interface FlightStripSectionProps {
  /** A tab of the settings dialog, or a panel below the strip. */
  layout?: 'page' | 'panel';
  className?: string;
}

/** All that the pilot may change about the flight strip. */
export default function FlightStripSection({
  layout = 'page',
  className,
}: FlightStripSectionProps) {
  const { t } = useTranslation();
  // The page has a header and stacks the groups in one column.
  if (layout === 'page') {
    return (
      <div className={cn('flex flex-col gap-6', className)}>
        <SettingsTabHeader tab="flight-strip" description={t('settings.flightStrip.description')} />
        <WindowGroup />
        <LookGroup />
        <ReadoutsGroup />
        <ExtrasGroup />
      </div>
    );
  }
  // The panel has no header. Its columns follow the width of the panel and not of the window: the
  // readouts come first and, with enough room, stand beside the other three groups.
  return (
    <div className={cn('@container', className)}>
      <div className="grid grid-cols-1 items-start gap-x-8 gap-y-6 @2xl:grid-cols-2">
        <ReadoutsGroup />
        <div className="flex flex-col gap-6">
          <WindowGroup />
          <LookGroup />
          <ExtrasGroup />
        </div>
      </div>
    </div>
  );
}

/** A tablet has no such window. */
function WindowGroup() {
  // The hooks stand before the early return, because React needs the same hooks in the same order
  // on each render.
  const { t } = useTranslation();
  // Takes the whole flightStrip object, so this group renders again whenever any part of it
  // changes; the groups below select single values.
  const settings = useSettingsStore((state) => state.flightStrip);
  const update = useSettingsStore((state) => state.updateFlightStripSettings);
  // The group is left out as a whole, with its title, and not just disabled.
  if (appAPI.isRemoteClient) return null;
  // Each switch hands over just the one setting that it changes. The lock has a text of its own on
  // Linux; the switch itself works on the same setting there.
  return (
    <SettingGroup
      title={t('settings.flightStrip.window')}
      description={t('settings.flightStrip.windowDescription')}
    >
      <div>
        <SwitchSetting
          title={t('settings.flightStrip.lock')}
          description={t(
            appAPI.platform === 'linux'
              ? 'settings.flightStrip.lockDescriptionLinux'
              : 'settings.flightStrip.lockDescription',
          )}
          checked={settings.locked}
          onCheckedChange={(locked) => update({ locked })}
        />
        <SwitchSetting
          title={t('settings.flightStrip.alwaysOnTop')}
          description={t('settings.flightStrip.alwaysOnTopDescription')}
          checked={settings.alwaysOnTop}
          onCheckedChange={(alwaysOnTop) => update({ alwaysOnTop })}
        />
        <SwitchSetting
          title={t('settings.flightStrip.flightMap')}
          description={t('settings.flightStrip.flightMapDescription')}
          checked={settings.flightMapOnTakeoff}
          onCheckedChange={(flightMapOnTakeoff) => update({ flightMapOnTakeoff })}
        />
        <SwitchSetting
          title={t('settings.flightStrip.autoOpen')}
          description={t('settings.flightStrip.autoOpenDescription')}
          checked={settings.autoOpen}
          onCheckedChange={(autoOpen) => update({ autoOpen })}
        />
      </div>
    </SettingGroup>
  );
}

/**
 * Rounding removes floating-point remains: 1.1 * 100 is 110.00000000000001, which would not sit on
 * the slider's steps.
 */
const percent = (share: number) => Math.round(share * 100);

/**
 * The store keeps the scale as a share and the slider works in percent, so a value is converted on
 * the way in and on the way out: 1.1 shows as 110, and a commit of 120 stores 1.2. The limits go
 * through the same conversion, which keeps them in line with STRIP_SCALE_RANGE.
 */
function LookGroup() {
  const { t } = useTranslation();
  const scale = useSettingsStore((state) => state.flightStrip.scale);
  const setScale = useSettingsStore((state) => state.setFlightStripScale);
  return (
    <SettingGroup title={t('settings.flightStrip.look')}>
      <div>
        <SliderSetting
          title={t('settings.flightStrip.scale')}
          description={t('settings.flightStrip.scaleDescription')}
          value={percent(scale)}
          defaultValue={100}
          min={percent(STRIP_SCALE_RANGE.min)}
          max={percent(STRIP_SCALE_RANGE.max)}
          step={10}
          onCommit={(next) => setScale(next / 100)}
          resetLabel={t('settings.flightStrip.reset')}
        />
      </div>
      <SettingHint>{t('settings.flightStrip.opacityGesture')}</SettingHint>
    </SettingGroup>
  );
}

/**
 * The wheel switch stands above the list because it applies to the readouts as a whole.
 * StripReadouts passes it to useWheelCommands, which hands out the knobs.
 */
function ReadoutsGroup() {
  const { t } = useTranslation();
  const wheelAdjust = useSettingsStore((state) => state.flightStrip.wheelAdjust);
  const update = useSettingsStore((state) => state.updateFlightStripSettings);
  return (
    <SettingGroup
      title={t('settings.flightStrip.readouts')}
      description={t('settings.flightStrip.readoutsDescription')}
    >
      <div>
        <SwitchSetting
          className="last:border-b"
          title={t('settings.flightStrip.wheelAdjust')}
          description={t('settings.flightStrip.wheelAdjustDescription')}
          checked={wheelAdjust}
          onCheckedChange={(next) => update({ wheelAdjust: next })}
        />
        <StripReadoutList />
      </div>
    </SettingGroup>
  );
}

/**
 * The extras are kept in the same fields record as the readouts and are set through the same
 * action. The list drives the switches, so a new extra in STRIP_EXTRAS appears here by itself, but
 * it needs two texts: one under its key and one under that key with "Description" added.
 */
function ExtrasGroup() {
  const { t } = useTranslation();
  const fields = useSettingsStore((state) => state.flightStrip.fields);
  const setField = useSettingsStore((state) => state.setFlightStripField);
  return (
    <SettingGroup
      title={t('settings.flightStrip.extras')}
      description={t('settings.flightStrip.extrasDescription')}
    >
      <div>
        {STRIP_EXTRAS.map((extra) => (
          <SwitchSetting
            key={extra}
            title={t(stripFieldKey(extra))}
            description={t(`${stripFieldKey(extra)}Description`)}
            checked={fields[extra]}
            onCheckedChange={(isOn) => setField(extra, isOn)}
          />
        ))}
      </div>
    </SettingGroup>
  );
}
