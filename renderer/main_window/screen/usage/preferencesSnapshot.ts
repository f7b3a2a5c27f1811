/*
 * Takes one reading of the settings, theme and companion app stores and sends it as a single
 * event, followed by one event for each companion app. The stores are read at the moment of the
 * call, so later changes are not followed. The pilot id goes out only as whether there is one, and
 * the user's own map styles and the export targets only as counts.
 */
import { classifyCompanionApp } from '@app/analytics/companionApp';
import { trackEvent } from '@app/analytics/trackEvent';
import { useCompanionAppsStore } from '@app/stores/useCompanionAppsStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useThemeStore } from '@app/stores/useThemeStore';
import { APP_LANGUAGES, type AppLanguage } from '@common/analytics/valueSets';
import { MAP_STYLE_PRESETS, type MapStylePresetId } from '@common/settings/mapStyles';
import i18next from 'i18next';

/** The address of a map that the user added is never reported. */
function mapStyleAnalyticsId(url: string): MapStylePresetId | 'custom' {
  // The whole address has to match, so a preset's address with anything added to it counts as
  // custom.
  return MAP_STYLE_PRESETS.find((preset) => preset.url === url)?.id ?? 'custom';
}

function analyticsLanguage(): AppLanguage {
  // Only an exact match counts: a regional code such as "de-AT" is reported as "en" unless the
  // list holds it.
  return APP_LANGUAGES.find((language) => language === i18next.language) ?? 'en';
}

/** Reports which preferences are in use, and which programs are started beside X-Plane. */
export function sendPreferencesSnapshot(): void {
  const { map, appearance, graphics, simbrief } = useSettingsStore.getState();
  const { tools } = useCompanionAppsStore.getState();
  trackEvent('preferences', {
    theme: useThemeStore.getState().theme,
    map_style: mapStyleAnalyticsId(map.mapStyleUrl),
    app_language: analyticsLanguage(),
    weight_unit: map.units.weight,
    distance_unit: map.units.distance,
    altitude_unit: map.units.altitude,
    speed_unit: map.units.speed,
    vertical_speed_unit: map.units.verticalSpeed,
    coordinate_format: map.units.coordinates,
    course_mode: map.units.course,
    font_size: appearance.fontSize,
    clock_mode: appearance.clockMode,
    dynamic_sky: graphics.dynamicSky,
    city_lights: graphics.cityLights,
    idle_orbit: map.idleOrbitEnabled,
    simbrief_linked: simbrief.pilotId.trim() !== '',
    fms_export_targets: simbrief.fmsExportTargets.length,
    custom_map_styles: map.userMapStyles.length,
    companion_apps: tools.length,
  });
  for (const { exePath, autoLaunch } of tools) {
    trackEvent('companion_app_configured', {
      app: classifyCompanionApp(exePath),
      auto_launch: autoLaunch,
    });
  }
}
