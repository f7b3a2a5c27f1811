/*
 * Builds the texts that a plan puts on the map: distance and course for its legs, the airway's
 * name on one leg of each stretch, and the name of each procedure on its path. Ordinary legs are
 * worked out from the waypoints, while those of procedures come ready in procedurePaths. Both
 * kinds end in legLabel, which settles the anchor, the plate and the least zoom. Nothing is kept
 * between calls.
 */
import { legAnchor, lineLabel } from '@app/map/lines/lineLabels';
import type { UnitFormatters } from '@app/units/unitFormatters';
import { greatCircleNm, greatCirclePoints, initialBearingDeg } from '@common/geo/greatCircle';
import { nmToMetres } from '@common/geo/lengths';
import type { Position } from '@common/geo/position';
import type { EnrichedFlightPlan, EnrichedWaypoint, LegLabel } from '@common/plan/enrichedPlan';
import { NAT_TRACK_NAME } from '@common/plan/natTracks';
import { plateImage } from './routeImages';
import { legOnLine, type RunwayLines } from './routeSegments';
import { minZoomForText } from './routeStyle';

/**
 * About 93 m. Two fixes at almost the same place, 0.04 nm apart for instance, get no label between
 * them.
 */
const MIN_LEG_NM = 0.05;
const NO_AIRWAY = ['', 'DRCT', 'ADEP', 'ADES'];
/** The arrow, and some air around it. */
const ARROW_CHARACTERS = 2;

interface Leg {
  from: EnrichedWaypoint;
  to: EnrichedWaypoint;
  lengthNm: number;
  /** Empty where none is followed. */
  airway: string;
}

type Formatters = Pick<UnitFormatters, 'distance' | 'course'>;
type Plan = Pick<EnrichedFlightPlan, 'waypoints' | 'procedurePaths'>;

/** How far and on which course each leg goes, and the name of each airway on its longest leg. */
export function legLabelFeatures(plan: Plan & RunwayLines, units: Formatters) {
  const { procedurePaths = [] } = plan;
  const legs = plainLegs(plan);
  // The set holds the same leg objects as the list, and has(leg) below compares by identity, so
  // the legs must not be copied in between.
  const named = legsThatNameTheirAirway(legs);
  return [
    ...legs.map((leg) => {
      const { from, to, lengthNm, airway } = leg;
      const course = units.course(initialBearingDeg(from, to), from.latitude, from.longitude);
      // The label stands on the line as drawn, which may bend at a runway, while distance and
      // course stay those between the two fixes.
      return legLabel(legOnLine(from, to, plan), {
        detail: [airway, units.distance(lengthNm), course].filter(Boolean).join(' '),
        airway,
        showAirway: named.has(leg),
      });
    }),
    ...procedurePaths.flatMap(({ legLabels = [] }) =>
      legLabels.flatMap((label) => procedureLegLabel(label, units)),
    ),
  ];
}

/** Those between fixes; the legs of drawn procedures have labels of their own. */
function plainLegs({ waypoints, procedurePaths = [] }: Plan): Leg[] {
  const procedures = new Set(procedurePaths.map(({ via }) => via));
  const hasApproach = procedurePaths.some(({ kind }) => kind === 'approach');
  return waypoints.flatMap((to, index) => {
    const from = waypoints[index - 1];
    // The first waypoint has nothing before it and so ends no leg. The leg into the airport
    // carries ADES, not the approach's name, so the set above would not catch it.
    if (!from || procedures.has(to.via) || (to.via === 'ADES' && hasApproach)) return [];
    const lengthNm = greatCircleNm(from, to);
    if (lengthNm < MIN_LEG_NM) return [];
    return [{ from, to, lengthNm, airway: NO_AIRWAY.includes(to.via) ? '' : to.via }];
  });
}

/** The longest leg of each stretch along one airway. */
function legsThatNameTheirAirway(legs: readonly Leg[]): Set<Leg> {
  const longest: Leg[] = [];
  for (const [index, leg] of legs.entries()) {
    // Legs of 40, 55 and 54 nm on one airway: the first opens the stretch, 55 takes its place and
    // 54 does not. On equal lengths the earlier leg stays.
    if (legs[index - 1]?.airway !== leg.airway) longest.push(leg);
    else if (leg.lengthNm > (longest.at(-1)?.lengthNm ?? 0)) longest.splice(-1, 1, leg);
  }
  // Legs without an airway took part until here because they separate two stretches of the same
  // one, so that both get a name.
  return new Set(longest.filter(({ airway }) => airway !== ''));
}

function procedureLegLabel({ from, to, distanceNm, courseTrue }: LegLabel, units: Formatters) {
  // Compared with null, so that a distance or course of 0 still gives its text.
  const parts = [
    distanceNm !== null && units.distance(distanceNm),
    courseTrue !== null && units.course(courseTrue, from.latitude, from.longitude),
  ].filter(Boolean);
  // The empty list disappears in the caller's flatMap.
  if (parts.length === 0) return [];
  return legLabel([from, to], { detail: parts.join(' ') });
}

interface LegText {
  detail: string;
  airway?: string;
  showAirway?: boolean;
}

function legLabel(
  [from, to]: [Position, Position],
  { detail, airway = '', showAirway = false }: LegText,
) {
  const anchor = legAnchor(from, to);
  // The leg's length is weighed against that of its text: "UL620 40.0 nm 090°T" has 19 characters,
  // and counts as 21 with the arrow.
  const lengthM = nmToMetres(greatCircleNm(from, to));
  return lineLabel(anchor, {
    detail,
    airway,
    showAirway,
    plate: plateImage(NAT_TRACK_NAME.test(airway) ? 'track' : 'enroute'),
    minZoom: minZoomForText(lengthM, anchor.latitude, detail.length + ARROW_CHARACTERS),
  });
}

/** The name of each procedure, on the longest piece of its path, whose middle has the leg's label. */
export const procedureNameFeatures = ({ procedurePaths = [] }: Plan) =>
  procedurePaths.flatMap(({ via, kind, path }) => {
    const longest = longestPiece(path);
    if (!longest) return [];
    const [from, to] = longest;
    // The anchor is taken on the first half alone, which puts the name about a quarter of the way
    // along: some 5 nm into a piece of 20 nm.
    const [, middle = to] = greatCirclePoints(from, to, 2);
    return lineLabel(legAnchor(from, middle), { name: via, plate: plateImage(kind) });
  });

/** The longest piece between two places of a path, the first one on equal lengths. */
function longestPiece(path: readonly Position[]): [Position, Position] | null {
  let longest: [Position, Position] | null = null;
  let longestNm = 0;
  for (const [index, to] of path.entries()) {
    const from = path[index - 1];
    const lengthNm = from ? greatCircleNm(from, to) : 0;
    // A piece without length can't beat the 0 at the start, so a path of one place gives null and
    // its procedure stays without a name.
    if (!from || lengthNm <= longestNm) continue;
    longest = [from, to];
    longestNm = lengthNm;
  }
  return longest;
}
