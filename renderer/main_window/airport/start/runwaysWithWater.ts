import type { AirportData, AirportRunway, AirportWaterRunway } from '@common/airports/airportData';
import { RunwayMarking, ShoulderSurfaceType, SurfaceType } from '@common/airports/aptCodes';

/**
 * The runways that a flight can start on, land before water. The end of a runway start is counted in
 * this order.
 */
export function runwaysWithWater({
  runways,
  waterRunways,
}: Pick<AirportData, 'runways' | 'waterRunways'>): AirportRunway[] {
  return [...runways, ...waterRunways.map(waterRunwayAsRunway)];
}

function waterRunwayAsRunway({ width, ends, startRow }: AirportWaterRunway): AirportRunway {
  const [first, second] = ends;
  return {
    width,
    surface_type: SurfaceType.WATER_RUNWAY,
    shoulder_surface_type: ShoulderSurfaceType.NONE,
    shoulder_width: 0,
    smoothness: 0,
    centerline_lights: false,
    edge_lights: false,
    auto_distance_remaining_signs: false,
    ends: [
      { ...BARE_END, ...first },
      { ...BARE_END, ...second },
    ],
    startRow,
  };
}

const BARE_END = {
  dthr_length: 0,
  overrun_length: 0,
  marking: RunwayMarking.NONE,
  lighting: 0,
  tdz_lighting: false,
  reil: 0,
};
