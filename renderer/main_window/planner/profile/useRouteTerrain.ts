import { rendererLogger } from '@app/logging/rendererLogger';
import { isMissingTile } from '@app/map/basemap/elevationTile';
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import { greatCircleNm } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import { skipToken, useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { create } from 'zustand';
import { isBuilderPlanOnMap, usePlanBuilderStore } from '../usePlanBuilderStore';
import { type RouteLeg, type RouteTerrain, sampleRouteTerrain } from './sampleRouteTerrain';
import { loadDemTile } from './terrainTiles';

export interface TerrainProgress {
  done: number;
  total: number;
}

const SAMPLING = { stepNm: 0.25, maxSamples: 3000 };
const KEPT_MS = 30 * 60_000;
/** A busy computer or a gap in the network leaves holes that a later attempt fills. */
const FIRST_RETRY_MS = 20_000;
const LONGEST_RETRY_MS = 10 * 60_000;

/** Long routes are looked up in coarser tiles, so that there are few of them. */
export function terrainZoomForRoute(routeNm: number): number {
  if (routeNm < 250) return 10;
  return routeNm < 900 ? 9 : 8;
}

/** How far the latest look-up has come, for every screen that waits for it. */
const useSamplingProgress = create<{ route: string; progress: TerrainProgress | null }>()(() => ({
  route: '',
  progress: null,
}));

/** Under which the terrain below a route is kept. */
export const routeTerrainKey = (waypoints: readonly Position[]) => [
  'routeTerrain',
  routeText(waypoints),
];

/**
 * The terrain under the plan on the map, as soon as the planner does not change that any more. A look-up
 * lasts as long as its route, unless it has gaps.
 */
export function useRouteTerrain() {
  const waypoints = useFlightPlanStore((state) => state.fmsData?.waypoints);
  const isStanding = usePlanBuilderStore((plan) => !plan.isWorking || !isBuilderPlanOnMap(plan));
  const legs = useMemo(() => legsOf(waypoints ?? []), [waypoints]);
  const queryKey = useMemo(() => routeTerrainKey(waypoints ?? []), [waypoints]);
  const route = queryKey[1] ?? '';
  const { data: terrain, isFetching } = useQuery({
    queryKey,
    queryFn: legs.length > 0 ? ({ signal }) => lookUpTerrain(route, legs, signal) : skipToken,
    enabled: isStanding,
    staleTime: ({ state }) => (hasGaps(state.data) ? 0 : Number.POSITIVE_INFINITY),
    refetchInterval: ({ state }) =>
      hasGaps(state.data) &&
      Math.min(FIRST_RETRY_MS * 2 ** (state.dataUpdateCount - 1), LONGEST_RETRY_MS),
    gcTime: KEPT_MS,
    structuralSharing: false,
  });
  const progress = useSamplingProgress((state) => (state.route === route ? state.progress : null));
  return { terrain, isLoading: (isFetching || !isStanding) && !terrain, progress };
}

const hasGaps = (terrain?: RouteTerrain): boolean =>
  terrain?.incompleteLegs.includes(true) ?? false;

const legsOf = (points: readonly Position[]): RouteLeg[] =>
  points.slice(1).map((end, index) => ({ start: points[index] ?? end, end }));

const routeText = (points: readonly Position[]): string =>
  points
    .map(({ latitude, longitude }) => `${latitude.toFixed(4)},${longitude.toFixed(4)}`)
    .join('|');

/** Ends when its route is no longer on the map: a plan changes some times until it stands. */
async function lookUpTerrain(
  route: string,
  legs: readonly RouteLeg[],
  signal: AbortSignal,
): Promise<RouteTerrain> {
  const routeNm = legs.reduce((sum, { start, end }) => sum + greatCircleNm(start, end), 0);
  const failures: Error[] = [];
  const terrain = await sampleRouteTerrain(legs, (zoom, x, y) => loadDemTile(zoom, x, y, signal), {
    ...SAMPLING,
    zoom: terrainZoomForRoute(routeNm),
    onProgress(done, total) {
      if (!signal.aborted) useSamplingProgress.setState({ route, progress: { done, total } });
    },
    onTileError(_zoom, _x, _y, error) {
      if (!signal.aborted && !isMissingTile(error)) failures.push(error);
    },
  });
  const [first] = failures;
  if (first) {
    rendererLogger.flight.warn(`Route terrain: ${failures.length} tiles failed. ${first.message}`);
  }
  return terrain;
}
