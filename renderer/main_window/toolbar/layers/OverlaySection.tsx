import { useOnlineNetwork } from '@app/map/online/useOnlineNetwork';
import { type MapState, useMapStore } from '@app/stores/useMapStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { Badge, type BadgeVariant } from '@app/ui/Badge';
import { VatsimWordmark } from '@app/ui/VatsimWordmark';
import { formatGrouped } from '@app/units/formatNumber';
import {
  Building2,
  Cloud,
  CloudFog,
  CloudRainWind,
  Globe,
  Lightbulb,
  Plane,
  Spline,
  SunMedium,
  Waypoints,
} from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { useShallow } from 'zustand/react/shallow';
import { OverlayToggle, PopoverSectionHeading } from './layerRows';

const pickOverlays = (state: MapState) => ({
  weatherRadar: state.weatherRadarEnabled,
  setWeatherRadar: state.setWeatherRadarEnabled,
  clouds: state.cloudLayerEnabled,
  setClouds: state.setCloudLayerEnabled,
  trail: state.flightTrailEnabled,
  setTrail: state.setFlightTrailEnabled,
  natTracks: state.navVisibility.natTracks,
  toggleNavLayer: state.toggleNavLayer,
  simTraffic: state.simTrafficEnabled,
  setSimTraffic: state.setSimTrafficEnabled,
  vatsim: state.vatsimEnabled,
  setVatsim: state.setVatsimEnabled,
  ivao: state.ivaoEnabled,
  setIvao: state.setIvaoEnabled,
});

/** Weather, light, traffic and the online networks: each a layer over the whole map. */
export function OverlaySection() {
  const { t } = useTranslation();
  const map = useMapStore(useShallow(pickOverlays));
  const graphics = useSettingsStore((state) => state.graphics);
  const updateGraphics = useSettingsStore((state) => state.updateGraphicsSettings);
  const flip = (flag: 'dynamicSky' | 'cityLights' | 'groundWeather') => () =>
    updateGraphics({ [flag]: !graphics[flag] });
  const hasAirfieldLights = graphics.airfieldLights !== 'off';

  return (
    <section>
      <PopoverSectionHeading>{t('toolbar.overlays')}</PopoverSectionHeading>
      <div className="grid grid-cols-2 gap-1">
        <OverlayToggle
          icon={CloudRainWind}
          label={t('toolbar.weather')}
          on={map.weatherRadar}
          onToggle={() => map.setWeatherRadar(!map.weatherRadar)}
        />
        <OverlayToggle
          icon={Cloud}
          label={t('toolbar.satelliteClouds')}
          on={map.clouds}
          onToggle={() => map.setClouds(!map.clouds)}
        />
        <OverlayToggle
          icon={SunMedium}
          label={t('toolbar.dynamicSky')}
          on={graphics.dynamicSky}
          onToggle={flip('dynamicSky')}
        />
        <OverlayToggle
          icon={Building2}
          label={t('toolbar.cityLights')}
          on={graphics.cityLights}
          onToggle={flip('cityLights')}
        />
        <OverlayToggle
          icon={CloudFog}
          label={t('toolbar.groundWeather')}
          on={graphics.groundWeather}
          onToggle={flip('groundWeather')}
        />
        <OverlayToggle
          icon={Lightbulb}
          label={t('toolbar.airfieldLights')}
          on={hasAirfieldLights}
          onToggle={() => updateGraphics({ airfieldLights: hasAirfieldLights ? 'off' : 'on' })}
        />
        <OverlayToggle
          icon={Spline}
          label={t('toolbar.flightTrail')}
          on={map.trail}
          onToggle={() => map.setTrail(!map.trail)}
        />
        <OverlayToggle
          icon={Waypoints}
          label={t('toolbar.natTracks')}
          on={map.natTracks}
          onToggle={() => map.toggleNavLayer('natTracks')}
        />
        <OverlayToggle
          icon={Plane}
          label={t('toolbar.simTraffic')}
          on={map.simTraffic}
          onToggle={() => map.setSimTraffic(!map.simTraffic)}
        />
        <OverlayToggle
          mark={<VatsimWordmark />}
          label={t('toolbar.vatsim')}
          on={map.vatsim}
          onToggle={() => map.setVatsim(!map.vatsim)}
          badge={map.vatsim && <NetworkBadge variant="emerald" />}
        />
        <OverlayToggle
          icon={Globe}
          label="IVAO"
          on={map.ivao}
          onToggle={() => map.setIvao(!map.ivao)}
          badge={map.ivao && <NetworkBadge variant="blue" />}
        />
      </div>
    </section>
  );
}

/** How many pilots there are on the network that is switched on. */
function NetworkBadge({ variant }: { variant: BadgeVariant }) {
  const { t } = useTranslation();
  const { pilots, isSilent } = useOnlineNetwork();
  if (isSilent) return <Badge variant="warning">{t('toolbar.noAnswer')}</Badge>;
  // The feed is never empty: no pilots means that it has not come yet.
  return pilots.length > 0 && <Badge variant={variant}>{formatGrouped(pilots.length)}</Badge>;
}
