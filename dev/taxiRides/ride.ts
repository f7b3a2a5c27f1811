/*
 * Plays one random taxi ride and reports how it went. ride chooses rideOut or rideIn, which plan
 * the flight at the desk, bring the aircraft to where taxiing begins and hand taxi a Goal. taxi
 * then goes step by step: it reports the position through move, gets back what the pilot is told
 * and steers by it. The choices come from one Random, so adding or reordering a draw changes the
 * rides that a seed gives.
 */
import type { GuidanceState } from '@app/airport/taxi/guidance/createGuidanceTracker';
import { runwayCoordinates, runwayFrame } from '@app/airport/taxi/runwayArea';
import { type TaxiField, taxiField } from '@app/airport/taxi/taxiField';
import { flatBearing, metresBetween } from '@app/airport/taxi/taxiGeometry';
import { nearestTaxiEdgePoint } from '@app/airport/taxi/taxiLookups';
import type { AirportData } from '@common/airports/airportData';
import type { GuidancePoint } from '@common/app/flightStrip';
import { unitConstants } from '@common/units/unitConstants';
import { type Desk, openDesk } from './desk';
import { createJudge, type RideFaults } from './judge';
import { type Aircraft, ownWay, pointFrom, steerAlong } from './pilot';
import type { Random } from './random';

export interface RideReport extends RideFaults {
  /** What the pilot did. */
  story: string;
  isThere: boolean;
}

/** Metres a second. */
const SPEED = { taxi: 8, exit: 12, fastTaxi: 20, landing: 65 };
const TICK_S = 0.4;
/**
 * 8 m/s for 0.4 s are 3.2 m, so a ride that never arrives ends after some 7,800 steps.
 */
const STEP_M = SPEED.taxi * TICK_S;
const TOUCHDOWN_M = 400;
/** Whoever has gone so far will never be there. */
const MOST_M = 25_000;

interface Ride {
  field: TaxiField;
  desk: Desk;
  random: Random;
  story: string[];
  judge: ReturnType<typeof createJudge>;
  /** Answers what the pilot is told. */
  move: (aircraft: Aircraft, onGround?: boolean) => GuidanceState | null;
}

/**
 * Both functions share the runway or stand of the ride that made them, so a change also moves what
 * isReached tests for.
 */
interface Goal {
  isReached: (state: GuidanceState, aircraft: Aircraft) => boolean;
  /** The pilot wants something else now. */
  change: () => void;
}

/** One taxi ride, out or in. Null where no taxiway leads there even before anything goes wrong. */
export function ride(
  airport: AirportData,
  random: Random,
  onMove: (aircraft: Aircraft, state: GuidanceState | null) => void = () => undefined,
): RideReport | null {
  const field = taxiField(airport);
  const desk = openDesk(field, airport);
  const judge = createJudge(field);
  const story: string[] = [];
  function move(aircraft: Aircraft, onGround = true): GuidanceState | null {
    const { latitude, longitude, heading, speed } = aircraft;
    const groundspeed = speed * unitConstants.knotsPerMetrePerSecond;
    const altitudeAGL = onGround ? 0 : 200;
    const told = desk.move({ latitude, longitude, heading, groundspeed, altitudeAGL, onGround });
    onMove(aircraft, told);
    return told;
  }
  const isThere = (random.chance(0.4) ? rideOut : rideIn)({
    ...{ field, desk, random, story, judge, move },
  });
  // Stopped on every normal outcome, null included, because the next ride opens its own desk on
  // the same stores.
  desk.stop();
  return isThere === null ? null : { ...judge.faults, story: story.join(', '), isThere };
}

/**
 * Needs a stand, a long runway and a departure route of at least two points, and otherwise answers
 * null before the taxiing. The route is read only after both flight and stand are set.
 */
function rideOut(ride: Ride): boolean | null {
  const { field, desk, random, story, move } = ride;
  const stand = random.pick(field.startupLocations);
  let runway = random.pick(longRunwayEnds(field));
  if (!stand || !runway) return null;
  desk.planFlight('departure', runway);
  desk.chooseStand(stand);
  const [start, next] = desk.guidance().departure?.points ?? [];
  if (!start || !next) return null;
  story.push(`out from ${stand.name} to ${runway}`);

  let aircraft: Aircraft = { ...stand, speed: 0 };
  move(aircraft);
  // Pushed back, or rolling out ahead, to where the way begins, and turned there.
  const length = metresBetween(stand, start);
  // Moves 2 m at a time and keeps the heading of the stand; the aircraft turns only once it is at
  // the start. A stand right at the start takes no steps.
  for (let gone = 0; gone < length; gone += 2) {
    move({ ...aircraft, ...pointFrom(stand, flatBearing(stand, start), gone), speed: 1.5 });
  }
  const isWrongWay = random.chance(0.1);
  if (isWrongWay) story.push('the wrong way round');
  const heading = isWrongWay ? flatBearing(next, start) : flatBearing(start, next);
  aircraft = { ...start, heading, speed: SPEED.taxi };
  return taxi(ride, aircraft, {
    // The route must name the runway wanted now, and the aircraft must be within 400 m of its
    // line, so holding short far away from it does not end the ride.
    isReached({ route, view }, aircraft) {
      const frame = runwayFrame(field.runways, runway ?? '');
      const isAtLine = view.next?.event.kind === 'holdShort' && view.next.now;
      const isBeside = frame !== null && runwayCoordinates(frame, aircraft).off < 400;
      return (isAtLine || view.departed) && route.runway === runway && isBeside;
    },
    change() {
      runway = random.pick(longRunwayEnds(field)) ?? '';
      desk.chooseRunway(runway);
      story.push(`to ${runway}`);
    },
  });
}

function rideIn(ride: Ride): boolean | null {
  const { field, desk, random, story, move } = ride;
  let stand = random.pick(field.startupLocations);
  const planned = random.pick(longRunwayEnds(field));
  // One landing in five draws its runway anew while the plan keeps the first; the draw may hit the
  // same one again.
  const landed = random.chance(0.2) ? random.pick(longRunwayEnds(field)) : planned;
  const frame = runwayFrame(field.runways, landed ?? '');
  if (!stand || !planned || !frame) return null;
  desk.planFlight('arrival', planned);
  desk.chooseStand(stand);
  if (!desk.guidance().arrival) return null;
  story.push(`in to ${stand.name} from ${planned}`, `landed on ${landed}`);

  // planFlight clears the other direction, so from here on the plan holds a departure while the
  // aircraft is still on its way in.
  const planNext = () => {
    const runway = random.pick(longRunwayEnds(field)) ?? planned;
    desk.planFlight('departure', runway);
    story.push(`next flight from ${runway}`);
  };
  const { heading, displaced } = frame;
  // Negative distances lie before the runway's end. Without a displaced threshold the last report
  // in the air is at 300 m, and rollOut goes on from 400 m on the ground. Steps of 100 meet -1000
  // exactly, which the test below needs.
  for (let along = -2000; along < displaced + TOUCHDOWN_M; along += 100) {
    move({ ...pointFrom(frame.end, heading, along), heading, speed: SPEED.landing }, false);
    if (along === -1000 && random.chance(0.3)) planNext();
  }
  const isThere = taxi(ride, rollOut(ride, frame), {
    // A stand may lie off the taxiways, so its own distance to them is added: 80 m off allows 180
    // m.
    isReached: ({ route, view }, aircraft) =>
      route.direction === 'arrival' &&
      view.arrived &&
      stand !== undefined &&
      metresBetween(stand, aircraft) < 100 + toNetworkM(field, stand),
    change() {
      if (random.chance(0.3)) {
        planNext();
        return;
      }
      stand = random.pick(field.startupLocations);
      if (stand) desk.chooseStand(stand);
      story.push(`to ${stand?.name}`);
    },
  });
  // With a next flight planned, arriving is not enough: once parked, the guidance must have turned
  // to the departure.
  if (!isThere || !stand || !desk.guidance().departure) return isThere;
  story.push('parked');
  return move({ ...stand, speed: 0 })?.route.direction === 'departure';
}

/** Brakes for the exit that is told, or rolls on past it, and answers where the taxiing begins. */
function rollOut(
  { random, story, move }: Ride,
  { end, heading, length, displaced }: NonNullable<ReturnType<typeof runwayFrame>>,
): Aircraft {
  // One landing in four rolls on whatever it is told, on 3,000 m of runway to between 1,200 and
  // 2,850 m. 0 means that it brakes for the exit.
  const rollsTo = random.chance(0.25) ? random.between(0.4, 0.95) * length : 0;
  if (rollsTo > 0) story.push(`rolls to ${Math.round(rollsTo)} m`);
  let [along, speed] = [displaced + TOUCHDOWN_M, SPEED.landing];
  const aircraft = () => ({ ...pointFrom(end, heading, along), heading, speed });
  while (along < length - 60) {
    const { next = null, following = null } = move(aircraft())?.view ?? {};
    // Another runway may be crossed before.
    const exit = next?.event.kind === 'cross' ? following : next?.event;
    // The difference of the two at values is the way from the crossing to the turn: a crossing 300
    // m ahead at 500 with a turn at 900 gives 700 m. Without a turn to brake for it is 0.
    const toExit =
      rollsTo === 0 && next && exit?.kind === 'turn' ? next.distance + exit.at - next.event.at : 0;
    // A distance of 0 counts as near, so without a told exit the aircraft slows down as soon as
    // rollsTo is behind it.
    const isNearExit = toExit < 60 && along >= rollsTo;
    if (isNearExit && speed <= SPEED.exit + 2) break;
    // Braking from v² = u² + 2as, to be done 40 m early: 65 to 12 m/s with 1,040 m left needs 4081
    // / 2000, about 2 m/s². The floor of 20 m keeps the divisor from reaching zero.
    const needed = isNearExit
      ? 2
      : (speed ** 2 - SPEED.exit ** 2) / (2 * Math.max(20, toExit - 40));
    const least = isNearExit ? SPEED.exit : SPEED.fastTaxi;
    const slower = speed - Math.min(3, Math.max(0.3, needed)) * TICK_S;
    // The inner minimum keeps an aircraft that is already slower than least from speeding up
    // again.
    speed = Math.max(Math.min(speed, least), slower);
    along += speed * TICK_S;
  }
  return { ...aircraft(), speed: SPEED.taxi };
}

/** Does as told until the goal is reached, but for a wrong turn and a changed mind now and then. */
function taxi({ field, random, story, judge, move }: Ride, start: Aircraft, goal: Goal): boolean {
  // Infinity is never reached, so the event does not happen; nor does one drawn beyond the end of
  // the ride.
  const sometime = (chance: number) =>
    random.chance(chance) ? random.between(0, 2000) : Number.POSITIVE_INFINITY;
  let [changesAt, straysAt] = [sometime(0.4), sometime(0.35)];
  let astray: { line: GuidancePoint[]; until: number } | null = null;
  let aircraft = start;
  for (let gone = 0; gone < MOST_M; gone += STEP_M) {
    const state = move(aircraft);
    if (gone >= changesAt) {
      changesAt = Number.POSITIVE_INFINITY;
      story.push(`after ${Math.round(gone)} m`);
      goal.change();
      // state was told before the change, so the guidance is asked again from the same place
      // before anything is steered or judged.
      continue;
    }
    if (gone >= straysAt) {
      straysAt = Number.POSITIVE_INFINITY;
      const length = random.between(60, 500);
      astray = { line: ownWay(field, aircraft, length, random), until: gone + length };
      story.push(`after ${Math.round(gone)} m astray for ${Math.round(length)} m`);
    }
    // An empty line makes the aircraft its own end, at distance 0, and the detour is over at once.
    const [end = aircraft] = astray?.line.slice(-1) ?? [];
    // Steps astray are neither judged nor tested against the goal. They end when their length is
    // used up or 15 m before the last point.
    if (astray && gone < astray.until && metresBetween(end, aircraft) > 15) {
      judge.lookAway();
      aircraft = steerAlong(aircraft, astray.line, STEP_M);
      continue;
    }
    astray = null;
    if (state && goal.isReached(state, aircraft)) return true;
    judge.judge(state, aircraft, gone, STEP_M);
    // Steering needs at least two points. Without them, or off route, the pilot finds an own way,
    // drawn anew at each step.
    const isLed = state !== null && !state.view.offRoute && state.remaining.length > 1;
    const line = isLed ? state.remaining : ownWay(field, aircraft, 100, random);
    aircraft = steerAlong(aircraft, line, STEP_M);
  }
  return false;
}

/**
 * Each end counts by itself, and one without a frame has length 0 and drops out.
 */
const longRunwayEnds = ({ runways }: TaxiField): string[] =>
  runways
    .flatMap(({ ends }) => ends.map(({ name }) => name))
    .filter((name) => (runwayFrame(runways, name)?.length ?? 0) > 1500);

/**
 * The lookup takes longitude before latitude; where it finds nothing, the distance counts as 0.
 */
const toNetworkM = (field: TaxiField, { latitude, longitude }: GuidancePoint): number =>
  nearestTaxiEdgePoint(field, longitude, latitude)?.distance ?? 0;
