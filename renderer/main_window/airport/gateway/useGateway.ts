import { addonQueryKeys } from '@app/queries/addonQueryKeys';
import { queryKeys } from '@app/queries/queryKeys';
import type { AddonError, AddonResult } from '@common/addons/addonResult';
import {
  skipToken,
  useIsMutating,
  useMutation,
  useQuery,
  useQueryClient,
} from '@tanstack/react-query';
import { checkGatewayUpdate, loadGatewayReleasePacks } from './gatewayLookup';

export class GatewayActionError extends Error {
  override name = 'GatewayActionError';
  /** Names more than the code, such as the pack that is in the way. */
  readonly error: AddonError;

  constructor(error: AddonError) {
    super(error.code);
    this.error = error;
  }
}

export function useGatewayReleasePacks() {
  return useQuery({
    queryKey: queryKeys.gatewayReleasePacks,
    queryFn: loadGatewayReleasePacks,
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: Number.POSITIVE_INFINITY,
    retry: false,
  });
}

/** The pack that the program itself has installed for an airport. */
export function useGatewayInstalled(icao: string | null) {
  return useQuery({
    queryKey: queryKeys.gatewayInstalled(icao),
    queryFn: icao ? () => addonManagerAPI.gateway.installed(icao) : skipToken,
    staleTime: 5 * 60_000,
  });
}

/** With `onlyOurs`, airports are checked only where the program itself installed their pack. */
export function useGatewayUpdateCheck(icao: string | null, onlyOurs: boolean) {
  const { data: releasePacks } = useGatewayReleasePacks();
  const { data: installed } = useGatewayInstalled(icao);
  const canCheck = icao && releasePacks && installed !== undefined && (installed || !onlyOurs);
  return useQuery({
    queryKey: queryKeys.gatewayUpdateCheck(icao, installed?.sceneryId ?? null),
    queryFn: canCheck ? () => checkGatewayUpdate(icao, releasePacks, installed) : skipToken,
    staleTime: 30 * 60_000,
    gcTime: 60 * 60_000,
    retry: false,
  });
}

interface GatewayInstall {
  sceneryId: number;
  /** Also where another pack already provides the airport. */
  force?: boolean;
}

const changeKey = (icao: string, change: 'install' | 'remove') => ['gateway', icao, change];

/** It goes on while the pilot looks at something else, and is still going on when they come back. */
export const useIsGatewayChanging = (icao: string, change: 'install' | 'remove'): boolean =>
  useIsMutating({ mutationKey: changeKey(icao, change) }) > 0;

export function useGatewayInstall(icao: string) {
  const refresh = useRefreshAfterChange();
  return useMutation({
    mutationKey: changeKey(icao, 'install'),
    mutationFn: async ({ sceneryId, force = false }: GatewayInstall) =>
      takeValue(await addonManagerAPI.gateway.install(icao, sceneryId, force)),
    onSuccess: () => refresh(icao),
  });
}

export function useGatewayRemove(icao: string) {
  const refresh = useRefreshAfterChange();
  return useMutation({
    mutationKey: changeKey(icao, 'remove'),
    mutationFn: async () => takeValue(await addonManagerAPI.gateway.remove(icao)),
    onSuccess: () => refresh(icao),
  });
}

function takeValue<Value>(result: AddonResult<Value>): Value {
  if (!result.ok) throw new GatewayActionError(result.error);
  return result.value;
}

function useRefreshAfterChange() {
  const client = useQueryClient();
  return (icao: string) => {
    void appAPI.resyncCustomAirports();
    const changed = [
      queryKeys.gatewayInstalled(icao),
      queryKeys.gatewayUpdateChecks(icao),
      addonQueryKeys.scenery,
    ];
    for (const queryKey of changed) void client.invalidateQueries({ queryKey });
  };
}
