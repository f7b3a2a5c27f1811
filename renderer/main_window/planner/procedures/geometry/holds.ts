/*
 * Turns a hold leg into a closed racetrack overlay and finds the spot for its label. The overlay
 * takes leg length and turn side from the leg, builds the line in metres as longitude/latitude
 * pairs, then converts it back to positions. Overlay and label share one length rule, so the label
 * stays halfway along the drawn inbound side.
 */
import { destinationLonLat, destinationPoint } from '@common/geo/greatCircle';
import { nmToMetres } from '@common/geo/lengths';
import { fromLonLat, type LonLat, type Position, toLonLat } from '@common/geo/position';
import type { PathTerminator, ProcedureLeg } from '@common/nav/procedures';
import type { ProcedureOverlay } from '@common/plan/enrichedPlan';
import type { Turn } from './arcs';
import { courseTrueAt, fixOf, isOneOf } from './legPlaces';

const HOLDS: readonly PathTerminator[] = ['HA', 'HF', 'HM'];
const HOLD_NM_PER_MINUTE = 3.5;
const DEFAULT_LEG_NM = 3.5;
const HALF_TURN_STEPS = 16;

/** A holding pattern as a closed line that begins and ends at its fix. */
export function holdingRacetrack(
  fix: LonLat,
  inboundCourse: number,
  legNm = 1,
  turn: Turn = 'R',
  radiusNm = 0.5,
): LonLat[] {
  const hand = turn === 'R' ? 1 : -1;
  const side = inboundCourse + 90 * hand;
  const radius = nmToMetres(radiusNm);
  const leg = nmToMetres(legNm);
  const move = ([longitude, latitude]: LonLat, metres: number, bearing: number): LonLat =>
    destinationLonLat(latitude, longitude, metres, bearing);
  // Leaves out its starting point, which the line already holds. For a right turn inbound on 360,
  // the first centre lies east of the fix, so bearings run from 270 through north to 90, ending
  // abeam the fix.
  const halfTurn = (centre: LonLat, from: number): LonLat[] =>
    Array.from({ length: HALF_TURN_STEPS }, (_, step) =>
      move(centre, radius, from + (hand * 180 * (step + 1)) / HALF_TURN_STEPS),
    );

  const abeam = move(fix, 2 * radius, side);
  const inboundStart = move(fix, leg, inboundCourse + 180);
  return [
    fix,
    ...halfTurn(move(fix, radius, side), side + 180),
    move(abeam, leg, inboundCourse + 180),
    ...halfTurn(move(inboundStart, radius, side), side),
    fix,
  ];
}

/**
 * Time wins over distance, and zero counts as not given: 1.5 minutes make 5.25 NM, whatever the
 * distance says.
 */
function holdLegLengthNm({ holdTimeMin, distance }: ProcedureLeg): number {
  if (holdTimeMin !== null && holdTimeMin > 0) return holdTimeMin * HOLD_NM_PER_MINUTE;
  return distance !== null && distance > 0 ? distance : DEFAULT_LEG_NM;
}

export function holdingOverlay(
  leg: ProcedureLeg,
  fix: Position,
  inboundCourse: number,
): ProcedureOverlay {
  const legNm = holdLegLengthNm(leg);
  const turn = leg.turnDirection ?? 'R';
  // A quarter of the leg as radius makes the pattern half as wide as its straight sides are long:
  // 0.875 NM for 3.5.
  const racetrack = holdingRacetrack(toLonLat(fix), inboundCourse, legNm, turn, legNm / 4);
  return { fixId: leg.fixId, kind: 'holding', points: racetrack.map(fromLonLat) };
}

/** The middle of a hold's inbound leg; null for other legs. */
export function holdLabelPoint(leg: ProcedureLeg): Position | null {
  const fix = fixOf(leg);
  const inboundCourse = fix && courseTrueAt(leg.course, fix);
  if (!fix || inboundCourse === null || !isOneOf(HOLDS, leg)) return null;
  return destinationPoint(fix, inboundCourse + 180, holdLegLengthNm(leg) / 2);
}
