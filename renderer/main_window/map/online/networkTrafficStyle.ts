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
  const shown = { network, green: 'vatsim', blue: 'ivao' } as const;
  return NETWORK_TRAFFIC_COLORS[shown[mode]];
}

export const networkLayerIds = (network: OnlineNetwork) => ({
  source: `${network}-pilots-source`,
  icons: `${network}-pilots`,
  labels: `${network}-labels`,
});
