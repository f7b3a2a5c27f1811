import { askUntilConnected } from '@app/stores/remoteConnectionState';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import type { AirportSummary } from '@common/airports/airport';
import { findAirport } from '@common/airports/findAirport';
import { queryOptions, useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { queryClient } from './queryClient';
import { queryKeys } from './queryKeys';

export interface FavoriteAirport {
  icao: string;
  /** Missing when the airport is not in the list. */
  name?: string;
  isHome: boolean;
}

const NO_AIRPORTS: AirportSummary[] = [];

const airportListQuery = queryOptions({
  queryKey: queryKeys.airports,
  queryFn: () => askUntilConnected(() => airportAPI.getAirports()),
});

/** Answers the list that is kept or on its way; asks the back end when there is none. */
export function loadAirportList(): Promise<AirportSummary[]> {
  return queryClient.ensureQueryData(airportListQuery);
}

/** Keeps the airports that have been loaded, for every screen that lists them. */
export function cacheAirportList(airports: AirportSummary[]): void {
  queryClient.setQueryData(queryKeys.airports, airports);
}

/** For code outside components. */
export function cachedAirportList(): AirportSummary[] {
  return queryClient.getQueryData<AirportSummary[]>(queryKeys.airports) ?? NO_AIRPORTS;
}

export function useAirportList(): AirportSummary[] {
  const { data = NO_AIRPORTS } = useQuery(airportListQuery);
  return data;
}

/** The pilot's favourites, the home airport first, be it one of them or not. */
export function useFavoriteAirports(): FavoriteAirport[] {
  const airports = useAirportList();
  const { favoriteIcaos, homeIcao } = useSettingsStore((state) => state.airports);
  return useMemo(() => {
    const icaos = new Set(homeIcao ? [homeIcao, ...favoriteIcaos] : favoriteIcaos);
    return [...icaos].map((icao) => ({
      icao,
      name: findAirport(airports, icao)?.name,
      isHome: icao === homeIcao,
    }));
  }, [airports, favoriteIcaos, homeIcao]);
}
