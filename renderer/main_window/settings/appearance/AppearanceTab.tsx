/*
 * Builds the appearance page from groups for the interface, the pilot's aircraft, online traffic,
 * the desktop window and developer tools. Each group reads its own values from a store and writes
 * changes back through that store's setters, with no save step in between. Theme and language go
 * their own ways: the theme has a separate store, and the language is set through setAppLanguage,
 * which can fail.
 */
import { setAppLanguage } from '@app/locales/i18n';
import { LANGUAGES } from '@app/locales/languages';
import { ZOOM_RANGE } from '@app/stores/settings/interfaceScale';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useThemeStore } from '@app/stores/useThemeStore';
import { RadioGroupSetting } from '@app/ui/settings/RadioGroupSetting';
import { SelectSetting } from '@app/ui/settings/SelectSetting';
import { SettingGroup } from '@app/ui/settings/SettingGroup';
import { SettingHint } from '@app/ui/settings/SettingHint';
import { SliderSetting } from '@app/ui/settings/SliderSetting';
import { SwitchSetting } from '@app/ui/settings/SwitchSetting';
import { FONT_SIZES, THEMES } from '@common/settings/appearance';
import { useTranslation } from 'react-i18next';
import { SettingsPage } from '../SettingsPage';
import { showNotChanged } from '../showNotChanged';
import { DesktopWindowGroup } from './DesktopWindowGroup';
import { OwnshipLookGroup } from './OwnshipLookGroup';

/**
 * Looked up by each value of FONT_SIZES, so a new size needs its key here. The const assertion
 * keeps the keys as literal types instead of plain strings.
 */
const FONT_SIZE_KEYS = {
  small: 'settings.appearance.fontSizeSmall',
  medium: 'settings.appearance.fontSizeMedium',
  large: 'settings.appearance.fontSizeLarge',
} as const;

/**
 * The values are what is written to the graphics settings. Labels are kept as keys and translated
 * during rendering, so they follow a change of language.
 */
const NETWORK_TRAFFIC_COLOR_MODES = [
  { value: 'network', labelKey: 'settings.appearance.networkTrafficColorNetwork' },
  { value: 'green', labelKey: 'settings.appearance.networkTrafficColorGreen' },
  { value: 'blue', labelKey: 'settings.appearance.networkTrafficColorBlue' },
] as const;

/**
 * Turns a factor into whole percent. Rounding is needed because floating point is not exact: 1.1 *
 * 100 gives 110.00000000000001, which becomes 110.
 */
const percent = (factor: number) => Math.round(factor * 100);

/** How the program itself looks, and the aircraft on its map. */
export function AppearanceTab() {
  // No settings are read at this level, so a change redraws the group that uses it and not the
  // whole page. DesktopWindowGroup may draw nothing at all.
  const { t } = useTranslation();
  return (
    <SettingsPage tab="appearance" description={t('settings.appearance.description')}>
      <InterfaceGroup />
      <OwnshipLookGroup />
      <OnlineTrafficGroup />
      <DesktopWindowGroup />
      <DeveloperGroup />
    </SettingsPage>
  );
}

function InterfaceGroup() {
  const { t } = useTranslation();
  // The zoom is stored as a factor but shown in percent, so value, limits and step all pass
  // through percent. A stored zoom of 0 or an absent one is shown as 100.
  const { fontSize, zoomLevel } = useSettingsStore((state) => state.appearance);
  const setFontSize = useSettingsStore((state) => state.setFontSize);
  // Expects a factor, so the slider's percent is divided by 100 first: 125 is stored as 1.25.
  // Leaving that out would store a zoom a hundred times too large.
  const setZoomLevel = useSettingsStore((state) => state.setZoomLevel);
  // The theme labels are built from the values themselves, so each entry of THEMES needs a
  // translation of the same name under settings.appearance. Font sizes go through FONT_SIZE_KEYS
  // instead.
  const theme = useThemeStore((state) => state.theme);
  const setTheme = useThemeStore((state) => state.setTheme);
  return (
    <SettingGroup title={t('settings.appearance.interface')}>
      <div>
        <LanguageSetting />
        <RadioGroupSetting
          title={t('settings.appearance.theme')}
          value={theme}
          options={THEMES.map((value) => ({ value, label: t(`settings.appearance.${value}`) }))}
          onChange={setTheme}
        />
        <RadioGroupSetting
          title={t('settings.appearance.fontSize')}
          description={t('settings.appearance.fontSizeDescription')}
          value={fontSize}
          options={FONT_SIZES.map((value) => ({ value, label: t(FONT_SIZE_KEYS[value]) }))}
          onChange={setFontSize}
        />
        <SliderSetting
          title={t('settings.appearance.zoomLevel')}
          description={t('settings.appearance.zoomLevelDescription')}
          value={percent(zoomLevel || 1)}
          defaultValue={100}
          min={percent(ZOOM_RANGE.min)}
          max={percent(ZOOM_RANGE.max)}
          step={percent(ZOOM_RANGE.step)}
          onCommit={(next) => setZoomLevel(next / 100)}
          resetLabel={t('settings.appearance.zoomReset')}
        />
      </div>
    </SettingGroup>
  );
}

/**
 * Shows the language that i18n is using now rather than a copy in state, so a failed change leaves
 * the old choice selected. The change is asynchronous: a rejected promise ends in showNotChanged,
 * and void marks that nobody waits for it.
 */
function LanguageSetting() {
  const { t, i18n } = useTranslation();
  return (
    <SelectSetting
      title={t('settings.appearance.language')}
      value={i18n.language}
      options={LANGUAGES.map(({ code, name }) => ({ value: code, label: name }))}
      onChange={(code) => void setAppLanguage(code).catch(showNotChanged)}
    />
  );
}

/**
 * Writes to the graphics settings, the same part of the store that OwnshipLookGroup uses, and
 * passes only the field that changes.
 */
function OnlineTrafficGroup() {
  const { t } = useTranslation();
  const color = useSettingsStore((state) => state.graphics.networkTrafficColor);
  const update = useSettingsStore((state) => state.updateGraphicsSettings);
  return (
    <SettingGroup title={t('settings.appearance.networkTraffic')}>
      <RadioGroupSetting
        title={t('settings.appearance.networkTrafficColor')}
        description={t('settings.appearance.networkTrafficColorDesc')}
        value={color}
        options={NETWORK_TRAFFIC_COLOR_MODES.map(({ value, labelKey }) => ({
          value,
          label: t(labelKey),
        }))}
        onChange={(networkTrafficColor) => update({ networkTrafficColor })}
      />
    </SettingGroup>
  );
}

/**
 * Its texts sit under settings.about although the group is drawn on this page, so look for them
 * there when changing the wording.
 */
function DeveloperGroup() {
  const { t } = useTranslation();
  const isOn = useSettingsStore((state) => state.appearance.debugOverlay);
  const setDebugOverlay = useSettingsStore((state) => state.setDebugOverlay);
  return (
    <SettingGroup title={t('settings.about.tools')}>
      <div>
        <SwitchSetting
          title={t('settings.about.debugOverlay')}
          description={t('settings.about.debugOverlayDescription')}
          checked={isOn}
          onCheckedChange={setDebugOverlay}
        />
      </div>
      <SettingHint>{t('settings.about.debugShortcut')}</SettingHint>
    </SettingGroup>
  );
}
