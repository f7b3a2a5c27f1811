/*
 * Lays out the graphics page: map style, labels, terrain, sky and airport effects. The tab works
 * out once whether the chosen style is a tile pattern, and that decides both whether the label
 * group appears and whether terrain shading can be switched. The groups share no local state; they
 * read and write two stores, the map store for terrain and the settings store for sky and airport
 * effects. A change in one group reaches another by way of those stores.
 */
import { isTileUrlPattern } from '@app/stores/settings/mapStyleUrl';
import { useMapStore } from '@app/stores/useMapStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useSilentOverlayStore } from '@app/stores/useSilentOverlayStore';
import { RadioGroupSetting } from '@app/ui/settings/RadioGroupSetting';
import { SettingGroup } from '@app/ui/settings/SettingGroup';
import { SwitchSetting } from '@app/ui/settings/SwitchSetting';
import { useTranslation } from 'react-i18next';
import { SettingsPage } from '../SettingsPage';
import { MapLabelsGroup } from './MapLabelsGroup';
import { MapStylePicker } from './MapStylePicker';

/**
 * Holds translation keys and not finished texts, because t exists only inside a component. The
 * literal types from "as const" let the picked value go to the settings as 'auto', 'on' or 'off'
 * and not as a plain string. The choices are handed on in this order.
 */
const AIRFIELD_LIGHTS_OPTIONS = [
  { value: 'auto', labelKey: 'settings.graphics.airfieldLightsAuto' },
  { value: 'on', labelKey: 'settings.graphics.airfieldLightsOn' },
  { value: 'off', labelKey: 'settings.graphics.airfieldLightsOff' },
] as const;

/** What the map draws, and how much work that is. */
export function GraphicsTab() {
  const { t } = useTranslation();
  // The address is tested inside the selector, so this tab sees only a boolean. Changing from one
  // tile pattern to another leaves it true, and neither the label group nor the terrain group has
  // to change.
  const isImagery = useSettingsStore((state) => isTileUrlPattern(state.map.mapStyleUrl));
  return (
    <SettingsPage tab="graphics" description={t('settings.graphics.description')}>
      <SettingGroup
        title={t('settings.graphics.mapStyle')}
        description={t('settings.graphics.mapStyleDescription')}
      >
        <MapStylePicker />
      </SettingGroup>
      {isImagery && <MapLabelsGroup />}
      <TerrainGroup isImagery={isImagery} />
      <SkyGroup />
      <AirportEffectsGroup />
    </SettingsPage>
  );
}

/**
 * Gets isImagery from the tab instead of working it out again, so that the shading switch and the
 * label group go by the same answer.
 */
function TerrainGroup({ isImagery }: { isImagery: boolean }) {
  const { t } = useTranslation();
  // Also governs the GPU switch below, which is disabled while 3D terrain is off. Its own stored
  // value is left alone and counts again when terrain comes back.
  const terrain3d = useMapStore((state) => state.terrain3dEnabled);
  const saveGpu = useMapStore((state) => state.saveGpuWhileFlying);
  const tilt = useMapStore((state) => state.mapTiltEnabled);
  // The stored wish, which can differ from what the switch shows. With shading true over imagery,
  // "shading && !isImagery" gives false, so the switch looks off and is disabled. Nothing is
  // written, so choosing a style that isn't imagery shows it on again.
  const shading = useMapStore((state) => state.terrainShadingEnabled);
  // Changes the description only; the switch stays usable. The special text needs both conditions:
  // with 'terrain' in the list but 3D terrain off, the usual description is shown.
  const isSilent = useSilentOverlayStore((state) => state.silentOverlays.includes('terrain'));
  // A snapshot without a subscription, used for the setters alone. A value read from it would not
  // make the group render again when it changes, which is why the values above each have their own
  // selector.
  const map = useMapStore.getState();
  return (
    <SettingGroup title={t('settings.graphics.terrain')}>
      <div>
        <SwitchSetting
          title={t('settings.graphics.terrain3d')}
          description={t(
            isSilent && terrain3d
              ? 'settings.graphics.terrainSilent'
              : 'settings.graphics.terrain3dDesc',
          )}
          checked={terrain3d}
          onCheckedChange={map.setTerrain3dEnabled}
        />
        <SwitchSetting
          title={t('settings.graphics.saveGpuWhileFlying')}
          description={t('settings.graphics.saveGpuWhileFlyingDesc')}
          checked={saveGpu}
          disabled={!terrain3d}
          onCheckedChange={map.setSaveGpuWhileFlying}
        />
        <SwitchSetting
          title={t('settings.graphics.mapTilt')}
          description={t('settings.graphics.mapTiltDesc')}
          checked={tilt}
          onCheckedChange={map.setMapTiltEnabled}
        />
        <SwitchSetting
          title={t('settings.graphics.terrainShading')}
          description={t(
            isImagery
              ? 'settings.graphics.terrainShadingSatellite'
              : 'settings.graphics.terrainShadingDesc',
          )}
          checked={shading && !isImagery}
          disabled={isImagery}
          onCheckedChange={map.setTerrainShadingEnabled}
        />
      </div>
    </SettingGroup>
  );
}

/**
 * Three independent switches: none disables another, and each writes its own field as soon as it
 * is flipped.
 */
function SkyGroup() {
  const { t } = useTranslation();
  // These fields lie in the same graphics object as those of the airport effects group, so the two
  // groups must not overwrite each other's values.
  const { dynamicSky, cityLights, followSimTime } = useSettingsStore((state) => state.graphics);
  // Called with one field at a time, such as { cityLights: false }, and relied on to leave the
  // rest of the graphics object as it was.
  const update = useSettingsStore((state) => state.updateGraphicsSettings);
  return (
    <SettingGroup
      title={t('settings.graphics.skyAndNight')}
      description={t('settings.graphics.skyAndNightDesc')}
    >
      <div>
        <SwitchSetting
          title={t('settings.graphics.dynamicSky')}
          description={t('settings.graphics.dynamicSkyDesc')}
          checked={dynamicSky}
          onCheckedChange={(isOn) => update({ dynamicSky: isOn })}
        />
        <SwitchSetting
          title={t('settings.graphics.cityLights')}
          description={t('settings.graphics.cityLightsDesc')}
          checked={cityLights}
          onCheckedChange={(isOn) => update({ cityLights: isOn })}
        />
        <SwitchSetting
          title={t('settings.graphics.followSimTime')}
          description={t('settings.graphics.followSimTimeDesc')}
          checked={followSimTime}
          onCheckedChange={(isOn) => update({ followSimTime: isOn })}
        />
      </div>
    </SettingGroup>
  );
}

/**
 * Two switches and one choice of three. The choice is a radio group because 'auto' is a state of
 * its own, which a switch could not show.
 */
function AirportEffectsGroup() {
  const { t } = useTranslation();
  // The selector returns the stored object and the fields are taken out afterwards, so no new
  // object is made for each read.
  const { approachLightAnimation, groundWeather, airfieldLights } = useSettingsStore(
    (state) => state.graphics,
  );
  // The same partial update as in the sky group. The radio group passes its value unchanged, so
  // the option values have to match what the setting accepts.
  const update = useSettingsStore((state) => state.updateGraphicsSettings);
  return (
    <SettingGroup
      title={t('settings.graphics.airportEffects')}
      description={t('settings.graphics.airportEffectsDesc')}
    >
      <div>
        <SwitchSetting
          title={t('settings.graphics.approachLights')}
          description={t('settings.graphics.approachLightsDesc')}
          checked={approachLightAnimation}
          onCheckedChange={(isOn) => update({ approachLightAnimation: isOn })}
        />
        <SwitchSetting
          title={t('settings.graphics.groundWeather')}
          description={t('settings.graphics.groundWeatherDesc')}
          checked={groundWeather}
          onCheckedChange={(isOn) => update({ groundWeather: isOn })}
        />
        <RadioGroupSetting
          title={t('settings.graphics.airfieldLights')}
          description={t('settings.graphics.airfieldLightsDesc')}
          value={airfieldLights}
          options={AIRFIELD_LIGHTS_OPTIONS.map(({ value, labelKey }) => ({
            value,
            label: t(labelKey),
          }))}
          onChange={(value) => update({ airfieldLights: value })}
        />
      </div>
    </SettingGroup>
  );
}
