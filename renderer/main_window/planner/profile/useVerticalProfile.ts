/*
 * Gathers what a chart of the plan from the side needs: the altitudes, the ground below and the
 * safe altitudes. The profile is computed first from plan and cruise altitude, and the rows are
 * then built from it together with the terrain. Altitudes do not wait for the terrain: the rows
 * are built without it and once more when it arrives.
 */
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import type { AirportSummary } from '@common/airports/airport';
import { useMemo } from 'react';
import { usePlannerPerformance } from '../performance/usePlannerPerformance';
import { planProfile } from './planProfile';
import { downsampleTerrainTrack, type ProfileRow, profileRows } from './profileRows';
import { useMapCruiseFt } from './useMapCruiseFt';
import { useRouteTerrain } from './useRouteTerrain';
import { useSafeAltitudes } from './useSafeAltitudes';

/** As many as a chart can show. */
const TERRAIN_BUCKETS = 700;
/**
 * One shared array, so that renders without rows hand out the same reference.
 */
const NO_ROWS: ProfileRow[] = [];

/** The plan on the map from the side: its altitudes and the ground below. */
export function useVerticalProfile(airports: readonly AirportSummary[]) {
  const plan = useFlightPlanStore((state) => state.fmsData);
  const cruiseFt = useMapCruiseFt();
  const { profilePerf } = usePlannerPerformance();
  const { terrain, isLoading, progress } = useRouteTerrain();
  // Uses the same query key as the call above, so both share one look-up.
  const safe = useSafeAltitudes();

  const profile = useMemo(() => {
    if (!plan || cruiseFt === null) return null;
    return planProfile(plan, { airports, cruiseFt, gradients: profilePerf });
  }, [plan, cruiseFt, airports, profilePerf]);

  const rows = useMemo(() => {
    if (!profile || profile.errors.length > 0) return NO_ROWS;
    const track = terrain && downsampleTerrainTrack(terrain.track, TERRAIN_BUCKETS);
    return profileRows(profile, track, safe?.perLegFt);
  }, [profile, terrain, safe]);

  return {
    hasPlan: plan !== null,
    cruiseFt,
    profile,
    rows,
    terrain,
    isLoadingTerrain: isLoading,
    terrainProgress: progress,
    legSafeFt: safe?.perLegFt ?? null,
    routeSafeFt: safe?.routeFt ?? null,
  };
}
