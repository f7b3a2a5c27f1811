import type { LabelKey } from '@app/locales/localeTable';
import { VatsimWordmark } from '@app/ui/VatsimWordmark';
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
import type { ComponentType } from 'react';

interface Overlay {
  labelKey: LabelKey;
  icon: ComponentType<{ className?: string }>;
  /** The icon is the name already, which then isn't written beside it. */
  isWordmark?: true;
  /** Which record has the switch. Field and setter in the map's own store follow from the row. */
  store: 'map' | 'navVisibility' | 'graphics';
  /** Of the map's own store: on from one start to the next, and at the very first. */
  isKept?: true;
  isOnAtFirst?: true;
  /** An online network, of which one is on at a time. */
  isNetwork?: true;
}

/** What can lie over the whole map, by the field that switches it, in the order of the choice. */
const OVERLAYS = {
  weatherRadarEnabled: {
    labelKey: 'toolbar.weather',
    icon: CloudRainWind,
    store: 'map',
  },
  cloudLayerEnabled: {
    labelKey: 'toolbar.satelliteClouds',
    icon: Cloud,
    store: 'map',
  },
  dynamicSky: {
    labelKey: 'toolbar.dynamicSky',
    icon: SunMedium,
    store: 'graphics',
  },
  cityLights: {
    labelKey: 'toolbar.cityLights',
    icon: Building2,
    store: 'graphics',
  },
  groundWeather: {
    labelKey: 'toolbar.groundWeather',
    icon: CloudFog,
    store: 'graphics',
  },
  airfieldLights: {
    labelKey: 'toolbar.airfieldLights',
    icon: Lightbulb,
    store: 'graphics',
  },
  flightTrailEnabled: {
    labelKey: 'toolbar.flightTrail',
    icon: Spline,
    store: 'map',
    isKept: true,
    isOnAtFirst: true,
  },
  natTracks: { labelKey: 'toolbar.natTracks', icon: Waypoints, store: 'navVisibility' },
  simTrafficEnabled: { labelKey: 'toolbar.simTraffic', icon: Plane, store: 'map', isKept: true },
  vatsimEnabled: {
    labelKey: 'toolbar.vatsim',
    icon: VatsimWordmark,
    isWordmark: true,
    store: 'map',
    isNetwork: true,
  },
  ivaoEnabled: { labelKey: 'toolbar.ivao', icon: Globe, store: 'map', isNetwork: true },
} as const satisfies Record<string, Overlay>;

export type OverlayId = keyof typeof OVERLAYS;
type OverlayIn<Store extends Overlay['store']> = {
  [Id in OverlayId]: (typeof OVERLAYS)[Id]['store'] extends Store ? Id : never;
}[OverlayId];

/** An overlay whose switch is a field of the map's own store. */
export type MapOverlayId = OverlayIn<'map'>;

export type OverlayRow = Overlay & { id: OverlayId };

/** For those who ask the same of every row. */
export const overlays = Object.entries(OVERLAYS).map(([id, row]) => ({
  ...row,
  id,
})) as OverlayRow[];

export const isMapOverlay = (id: OverlayId): id is MapOverlayId => OVERLAYS[id].store === 'map';
