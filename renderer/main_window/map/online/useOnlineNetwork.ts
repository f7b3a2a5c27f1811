import { useCurrentData } from '@app/queries/useCurrentData';
import { useVatsimData, type VatsimData } from '@app/queries/useVatsimData';
import type { OnlineNetwork, OnlinePilot, OnlineStation } from '@app/stores/onlineRecords';
import { useMapStore } from '@app/stores/useMapStore';
import { oncePerObject } from '@common/collections/oncePerObject';
import type { IvaoFeed } from '@common/feeds/ivaoFeed';
import type { UseQueryResult } from '@tanstack/react-query';
import { normalizeIvaoPilot, normalizeIvaoStation } from './ivaoRecords';
import { useIvaoData } from './useIvaoData';
import {
  normalizeVatsimAtis,
  normalizeVatsimController,
  normalizeVatsimPilot,
} from './vatsimRecords';

interface OnlineNetworkData {
  network: OnlineNetwork | null;
  pilots: OnlinePilot[];
  stations: OnlineStation[];
  /** It fails to answer, and there is nobody to show. */
  isSilent?: true;
}

/** While a network fails to answer, its last traffic is shown for so long. */
const MAX_AGE_MS = 5 * 60_000;

/** Of observers, and of controllers who speak to nobody yet. */
const VATSIM_NO_FREQUENCY = '199.998';

const NOBODY = { pilots: [], stations: [] };
const NO_NETWORK: OnlineNetworkData = { network: null, ...NOBODY };
const VATSIM_AWAITED: OnlineNetworkData = { network: 'vatsim', ...NOBODY };
const VATSIM_SILENT: OnlineNetworkData = { ...VATSIM_AWAITED, isSilent: true };
const IVAO_AWAITED: OnlineNetworkData = { network: 'ivao', ...NOBODY };
const IVAO_SILENT: OnlineNetworkData = { ...IVAO_AWAITED, isSilent: true };

/**
 * The pilots and controllers of the online network that is switched on. Everybody who asks gets the
 * same lists until the next feed arrives.
 */
export function useOnlineNetwork(): OnlineNetworkData {
  const vatsimEnabled = useMapStore((state) => state.vatsimEnabled);
  const ivaoEnabled = useMapStore((state) => state.ivaoEnabled);
  const vatsim = useVatsimData(vatsimEnabled);
  const ivao = useIvaoData(ivaoEnabled);
  const vatsimData = useCurrentData(vatsim, MAX_AGE_MS);
  const ivaoData = useCurrentData(ivao, MAX_AGE_MS);
  if (vatsimEnabled) {
    if (vatsimData) return readVatsim(vatsimData);
    return hasFailed(vatsim) ? VATSIM_SILENT : VATSIM_AWAITED;
  }
  if (ivaoEnabled) {
    if (ivaoData) return readIvao(ivaoData);
    return hasFailed(ivao) ? IVAO_SILENT : IVAO_AWAITED;
  }
  return NO_NETWORK;
}

/** Also while it is asked again. */
const hasFailed = ({ errorUpdatedAt, dataUpdatedAt }: UseQueryResult): boolean =>
  errorUpdatedAt > dataUpdatedAt;

const readVatsim = oncePerObject(
  ({ pilots, controllers, atis }: VatsimData): OnlineNetworkData => ({
    network: 'vatsim',
    pilots: pilots.map(normalizeVatsimPilot),
    stations: [
      ...controllers
        .filter(({ frequency }) => frequency !== VATSIM_NO_FREQUENCY)
        .map(normalizeVatsimController),
      ...atis.map(normalizeVatsimAtis),
    ],
  }),
);

const readIvao = oncePerObject(
  ({ clients: { pilots, atcs } }: IvaoFeed): OnlineNetworkData => ({
    network: 'ivao',
    pilots: pilots.map(normalizeIvaoPilot).filter((pilot) => pilot !== null),
    stations: atcs.map(normalizeIvaoStation).filter((station) => station !== null),
  }),
);
