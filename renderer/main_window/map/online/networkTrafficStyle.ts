/*
 * Decides the colours of network traffic and the ids of its source and layers. The colour picked
 * for a network and mode is meant to go on to networkTrafficLook, which adds a label tone and halo
 * to suit the base map.
 */
import { type BaseStyleKind, isLightMap } from '@app/map/basemap/baseStyleKind';
import type { OnlineNetwork } from '@app/stores/onlineRecords';
import type { GraphicsSettings } from '@app/stores/settings/graphicsSettings';

const NETWORK_TRAFFIC_COLORS: Record<OnlineNetwork, string> = {
  vatsim: '#22c55e',
  ivao: '#60a5fa',
};

export function networkTrafficColor(
  network: OnlineNetwork,
  mode: GraphicsSettings['networkTrafficColor'] = 'network',
): string {
  // Green and blue borrow the colour of one network for both: with green, IVAO pilots also get
  // #22c55e.
  const shown = { network, green: 'vatsim', blue: 'ivao' } as const;
  return NETWORK_TRAFFIC_COLORS[shown[mode]];
}

export interface NetworkTrafficLook {
  icon: string;
  label: string;
  labelHalo: string;
}

/** Names are thin: on light maps they take a darker tone of their aircraft's colour. */
const LABELS_ON_LIGHT = new Map([
  [NETWORK_TRAFFIC_COLORS.vatsim, '#166534'],
  [NETWORK_TRAFFIC_COLORS.ivao, '#1e40af'],
]);

export function networkTrafficLook(icon: string, theme: BaseStyleKind): NetworkTrafficLook {
  if (!isLightMap(theme)) return { icon, label: icon, labelHalo: 'rgba(0, 0, 0, 0.85)' };
  // The lookup goes by the exact colour string, so an icon colour outside the table is used for
  // its label too.
  return { icon, label: LABELS_ON_LIGHT.get(icon) ?? icon, labelHalo: 'rgba(255, 255, 255, 0.9)' };
}

/**
 * Layer drawing and click handling both take their ids from here, which keeps them in step.
 */
export const networkLayerIds = (network: OnlineNetwork) => ({
  source: `${network}-pilots-source`,
  icons: `${network}-pilots`,
  labels: `${network}-labels`,
});
