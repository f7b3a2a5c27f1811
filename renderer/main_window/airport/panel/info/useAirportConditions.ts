/*
 * Gathers the live state of an airport for its info panel. The weather report and the staffed
 * stations are read first, and from them and the runways the active runway is found, which in turn
 * gives the use of each end. Both derived values are memoised, so they are recomputed only when
 * their inputs change.
 */
import { useOnlineNetwork } from '@app/map/online/useOnlineNetwork';
import { useVatsimMetar } from '@app/map/weather/useVatsimMetar';
import type { OnlineStation } from '@app/stores/onlineRecords';
import { useMapStore } from '@app/stores/useMapStore';
import type { AirportData, AirportRunway } from '@common/airports/airportData';
import { useMemo } from 'react';
import { findActiveRunway, runwayEndUse } from './conditions/activeRunway';

/**
 * A constant rather than a new array per render, which would make the memo below run again every
 * time.
 */
const NOBODY: OnlineStation[] = [];

/** The weather at an airport, who controls it, and the runways in use, which follow from both. */
export function useAirportConditions(airport: AirportData, runways: readonly AirportRunway[]) {
  const { data: metar, ...report } = useVatsimMetar(airport.id);
  const { network, pilots, isSilent } = useOnlineNetwork();
  // The staffing record is looked up by the upper-case airport id.
  const staffing = useMapStore((state) => state.atcStaffing[airport.id.toUpperCase()]);
  const stations = staffing?.stations ?? NOBODY;
  const wind = metar?.parsed.wind;
  const active = useMemo(
    () => findActiveRunway({ runways, stations, wind }),
    [runways, stations, wind],
  );
  return {
    metar,
    stations,
    atisLetter: staffing?.atisCode ?? null,
    active,
    endUse: useMemo(() => runwayEndUse(active), [active]),
    isMetarAwaited: report.isAwaited,
    isMetarSilent: report.isSilent,
    isNetworkAwaited: network !== null && pilots.length === 0 && !isSilent,
  };
}
