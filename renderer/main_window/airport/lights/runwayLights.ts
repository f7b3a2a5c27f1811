/*
 * Works out the position and colour of every light of a runway from its width, its two ends and
 * their lighting codes. Edge and centre-line lights are measured from the runway's first end, but
 * approach, touchdown and strobe lights from the threshold, which may be displaced. Each row is
 * built from a point on the centre line, from which beside steps out to either side. The functions
 * keep no state, and approach and strobe lights can also be had alone, for the flashes that are
 * played over the map.
 */
import type { AirportRunway } from '@common/airports/airportData';
import { destinationLonLat } from '@common/geo/greatCircle';
import { type LonLat, toLonLat } from '@common/geo/position';
import {
  type EndIndex,
  endIndexes,
  runwayEndHeading,
  runwayThresholdPoint,
} from '../model/runwayGeometry';
import { straightLine } from '../model/straightLine';
import type { AirfieldLight } from './airfieldLight';
import { type ApproachLight, approachLights } from './approachLights';
import { steps } from './steps';

const EDGE_SPACING_M = 60;
const THRESHOLD_SPACING_M = 3;
const CENTERLINE_SPACING_M = 15;
const CENTERLINE_START_M = 30;
const TOUCHDOWN_SPACING_M = 30;
const TOUCHDOWN_ZONE_M = 900;
/**
 * Negative distances are to the left of the landing direction, so each row has three lights on
 * either side.
 */
const TOUCHDOWN_ACROSS_M = [-9, -10.5, -12, 9, 10.5, 12];
/** Of the flashing lights beside a threshold, from the runway's edge. */
const REIL_OFFSET_M = 12;

/** How far from the runway's end its lights warn that it is near. */
const EDGE_AMBER_M = 600;
const CENTERLINE_RED_M = 300;
const CENTERLINE_AMBER_M = 900;

export function runwayLights(runway: AirportRunway): AirfieldLight[] {
  return [
    ...edgeLights(runway),
    ...thresholdLights(runway),
    ...centerlineLights(runway),
    ...endIndexes.flatMap((end) => [
      ...runwayApproachLights(runway, end),
      ...touchdownLights(runway, end),
      ...reilLights(runway, end),
    ]),
  ];
}

export function runwayApproachLights(runway: AirportRunway, end: EndIndex): ApproachLight[] {
  // The heading looks along the runway from this end, and approach lights stand on the opposite
  // side of the threshold: heading 90 gives 270, and the lights lie to the west.
  const outward = runwayEndHeading(runway, end) + 180;
  return approachLights(runway.ends[end].lighting, runwayThresholdPoint(runway, end), outward);
}

/** The two lights that flash beside a threshold. */
export function reilLights(runway: AirportRunway, end: EndIndex): AirfieldLight[] {
  if (runway.ends[end].reil <= 0) return [];
  // A runway 45 m wide has them 22.5 + 12 = 34.5 m from its centre line.
  const offset = runway.width / 2 + REIL_OFFSET_M;
  const threshold = runwayThresholdPoint(runway, end);
  const heading = runwayEndHeading(runway, end);
  return [-offset, offset].map((across) => ({
    type: 'reil',
    color: 'white',
    position: beside(threshold, heading, across),
  }));
}

function edgeLights(runway: AirportRunway): AirfieldLight[] {
  if (!runway.edge_lights) return [];
  const { lengthM, pointAt } = centerline(runway);
  const heading = runwayEndHeading(runway, 0);
  return steps(0, lengthM, EDGE_SPACING_M).flatMap((distance) => {
    // On 3005 m the rows stand at 0, 60 and so on to 3000. Those up to 540 and from 2460 on are
    // amber, 20 of 51. A runway shorter than 1200 m has no white edge lights.
    const isNearEnd = distance < EDGE_AMBER_M || distance > lengthM - EDGE_AMBER_M;
    return [-runway.width / 2, runway.width / 2].map((across) => ({
      type: 'edge',
      color: isNearEnd ? 'amber' : 'white',
      position: beside(pointAt(distance), heading, across),
    }));
  });
}

/** Green where landing begins, at both ends, and red where the runway's first end is. */
function thresholdLights(runway: AirportRunway): AirfieldLight[] {
  // Spans the full width: 45 m gives 16 lights, 30 m gives 11.
  const rowAcross = steps(-runway.width / 2, runway.width / 2, THRESHOLD_SPACING_M);
  const row = (
    end: EndIndex,
    center: LonLat,
    look: Pick<AirfieldLight, 'type' | 'color'>,
  ): AirfieldLight[] => {
    const heading = runwayEndHeading(runway, end);
    return rowAcross.map((across) => ({ ...look, position: beside(center, heading, across) }));
  };
  // No lighting code is asked for here, so even an unlit grass strip gets these rows. With a
  // threshold displaced by 300 m, the green row moves along while the red one stays at the
  // runway's end.
  return [
    ...endIndexes.flatMap((end) =>
      row(end, runwayThresholdPoint(runway, end), { type: 'threshold', color: 'green' }),
    ),
    ...row(0, toLonLat(runway.ends[0]), { type: 'end', color: 'red' }),
  ];
}

function centerlineLights(runway: AirportRunway): AirfieldLight[] {
  if (!runway.centerline_lights) return [];
  const { lengthM, pointAt } = centerline(runway);
  return steps(CENTERLINE_START_M, lengthM - CENTERLINE_START_M, CENTERLINE_SPACING_M).map(
    (distance) => {
      // The distance to the nearer end, so the colours are the same from both directions. On 3005
      // m a light at 285 is red, at 300 amber and at 900 white. Below 1800 m none is white, as no
      // light is 900 m from both ends.
      const toEndM = Math.min(distance, lengthM - distance);
      const warning = toEndM < CENTERLINE_AMBER_M ? 'amber' : 'white';
      return {
        type: 'centerline',
        color: toEndM < CENTERLINE_RED_M ? 'red' : warning,
        position: pointAt(distance),
      };
    },
  );
}

function touchdownLights(runway: AirportRunway, end: EndIndex): AirfieldLight[] {
  if (!runway.ends[end].tdz_lighting) return [];
  // Half the length is the limit on short runways: 800 m gives 400, so the rows stand at 30 to
  // 390, 13 instead of the usual 30.
  const lastM = Math.min(TOUCHDOWN_ZONE_M, centerline(runway).lengthM / 2);
  const [longitude, latitude] = runwayThresholdPoint(runway, end);
  const heading = runwayEndHeading(runway, end);
  return steps(TOUCHDOWN_SPACING_M, lastM, TOUCHDOWN_SPACING_M).flatMap((distance) => {
    // The heading points down the runway from this end, so the rows run from the threshold inward.
    const center = destinationLonLat(latitude, longitude, distance, heading);
    return TOUCHDOWN_ACROSS_M.map((across) => ({
      type: 'tdz',
      color: 'white',
      position: beside(center, heading, across),
    }));
  });
}

/** To the right of somebody who looks along the bearing, or to the left. */
const beside = ([longitude, latitude]: LonLat, bearing: number, rightM: number): LonLat =>
  destinationLonLat(latitude, longitude, rightM, bearing + 90);

/** From the first end to the second, whatever the thresholds. */
const centerline = ({ ends: [first, second] }: AirportRunway) =>
  straightLine(toLonLat(first), toLonLat(second));
