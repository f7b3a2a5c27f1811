/*
 * Chooses where the next flight starts: at a runway end, helipad or gate of the open airport, or
 * at a free position on the map. Each path asks the app or the map for the place, then watches the
 * start position in the app store until it matches or a time limit passes. Details such as an
 * approach distance or a ship's deck are written after the place is taken, because they are added
 * to the start found there. A success is answered with the summary of the stored start.
 */
import { findHelipad, findRunwayEnd, findStand } from '@app/airport/start/findStartPlace';
import { isStartAt } from '@app/airport/start/startPlace';
import { rendererLogger } from '@app/logging/rendererLogger';
import { readGroundElevationFt } from '@app/map/tools/startPin/groundElevation';
import { setGroundUnderPin } from '@app/map/tools/startPinActions';
import type { BoatPosition, CustomStartMode, StartPosition } from '@app/stores/startPosition';
import { useAppStore } from '@app/stores/useAppStore';
import type { AssistantResult } from '@common/assistant/command';
import type { AssistantToolArgs } from '@common/assistant/toolSchemas';
import { withTimeout } from '@common/async/withTimeout';
import { sameName } from '@common/text/sameName';
import { unitConstants } from '@common/units/unitConstants';
import { type AssistantCommands, answer, refuse } from '../commandResult';
import { askMap } from '../mapRequests';
import { NO_AIRPORT_OPEN, type OpenAirport, openAirport } from '../openAirport';
import { startPositionSummary } from '../records/startPosition';
import { waitUntil } from '../waitUntil';

type PlaceArgs = AssistantToolArgs<'choose_start_position'>;
type PinArgs = AssistantToolArgs<'start_anywhere'>;

const MAP_LIMIT_MS = 5_000;
/**
 * Leaves room for rounding in the coordinates, yet a billionth of a degree of latitude is about a
 * tenth of a millimetre on the ground.
 */
const SAME_PLACE_DEG = 1e-9;
const MOST_NUMBERS = 20;

export const startPositionCommands = {
  async choose_start_position(args) {
    const open = openAirport();
    if (!open) return NO_AIRPORT_OPEN;
    // The start tab is asked for before the place is looked up, so it is requested even if the
    // chooser then refuses.
    useAppStore.getState().requestAirportTab(open.icao, 'start');
    return CHOOSERS[args.kind](open, args);
  },

  async start_anywhere(args) {
    const { mode = 'ground', latitude, longitude, heading_deg = 0 } = args;
    if (mode === 'air' && (args.altitude_ft === undefined || args.speed_kts === undefined)) {
      return refuse('An air start needs altitude_ft and speed_kts.');
    }
    // The two exclude each other: a ship start is either on deck or on approach to it.
    if (args.deck_position && args.final_approach_nm !== undefined) {
      return refuse('Give deck_position or final_approach_nm, not both.');
    }
    if (mode === 'frigate' && args.deck_position?.startsWith('catapult')) {
      return refuse('A frigate has no catapults. Use deck.');
    }
    // Full turns are dropped: 360 becomes 0 and 450 becomes 90.
    const heading = heading_deg % 360;
    const isThere = (start: StartPosition | null): start is StartPosition =>
      start?.type === 'custom' &&
      Math.abs(start.latitude - latitude) < SAME_PLACE_DEG &&
      Math.abs(start.longitude - longitude) < SAME_PLACE_DEG;
    // If the map declines the request, the wait is skipped. Otherwise the pin counts as set once
    // the store holds a custom start at these coordinates.
    const isTaken =
      (await askMap({ kind: 'startPin', latitude, longitude, heading })) &&
      (await waitUntil(() => isThere(currentStart()), MAP_LIMIT_MS));
    // Read again and checked once more, since the start may have changed after the wait, and the
    // check also narrows the type for the lines below.
    const start = currentStart();
    if (!isTaken || !isThere(start)) return refuse('The map did not take that position.');
    // Order matters: the pin's own fields come first, then heading and mode details replace them.
    // Keys that pinDetails sets to undefined also clear what an earlier mode left.
    useAppStore.getState().setStartPosition({ ...start, heading, ...pinDetails(mode, args) });
    // The start is already stored here. Missing terrain is logged and does not turn the answer
    // into a refusal.
    if (mode === 'air') await findGround(start);
    return answer({ ...startPositionSummary() });
  },
} satisfies Partial<AssistantCommands>;

/** An altitude below the ground is not the one that is flown. */
async function findGround(start: StartPosition): Promise<void> {
  const abort = new AbortController();
  const elevationFt = readGroundElevationFt(start, abort);
  await withTimeout(elevationFt, MAP_LIMIT_MS, 'The terrain').then(
    (ft) => setGroundUnderPin(start, ft),
    (error: unknown) => {
      // Past the time limit, the reading is told to stop, as its result is no longer used.
      abort.abort();
      rendererLogger.map.warn('No terrain under the start', error);
    },
  );
}

/**
 * Keyed by the kinds of the tool's schema, so a kind added there without a chooser fails to
 * compile.
 */
const CHOOSERS: Record<
  PlaceArgs['kind'],
  (open: OpenAirport, args: PlaceArgs) => AssistantResult | Promise<AssistantResult>
> = { runway: chooseRunway, helipad: chooseHelipad, gate: chooseGate };

const currentStart = () => useAppStore.getState().startPosition;

async function chooseRunway(
  { icao, airport }: OpenAirport,
  { name, final_approach_nm: approachDistanceNm }: PlaceArgs,
): Promise<AssistantResult> {
  if (!name) return refuse('Give the runway end as name, for example "27L".');
  const end = findRunwayEnd(airport, name);
  if (!end) return refuse(`${icao} has no runway end ${name}. Use list_start_positions.`);

  const { requestStartRunway, setStartPosition } = useAppStore.getState();
  const isTaken = () => isStartAt(currentStart(), airport, 'runwayEnd', end);
  // A runway that is already the start is not requested again, which goes straight on to the
  // approach check.
  if (!isTaken()) requestStartRunway(icao, end.name);
  if (!(await waitUntil(isTaken, MAP_LIMIT_MS))) return refuse('The map did not take that runway.');
  const start = currentStart();
  // Taking the runway says nothing about approach or tow. If the stored start has 5 nm and none is
  // asked for, 5 differs from undefined and the distance is cleared. If 5 nm is asked for and no
  // tow is set, nothing is written.
  const isAsWanted = start?.approachDistanceNm === approachDistanceNm && !start?.towType;
  if (start && !isAsWanted) {
    setStartPosition({ ...start, approachDistanceNm, towType: undefined });
  }
  return answer({ ...startPositionSummary() });
}

async function chooseHelipad(
  { icao, airport }: OpenAirport,
  { name, helipad: number }: PlaceArgs,
): Promise<AssistantResult> {
  if (number === undefined && !name) {
    return refuse('Give the helipad number from list_start_positions, or its name.');
  }
  // A number wins over a name. A name may match several pads, which are then listed instead of one
  // being picked silently.
  const numbers = number === undefined ? numbersOf(airport.helipads, name) : [number];
  if (numbers.length > 1) {
    return refuse(
      `${icao} has ${numbers.length} helipads named "${name}" (numbers ${numbers.join(', ')}). Choose by helipad number.`,
    );
  }
  // Numbers count from 1, indexes from 0: helipad 3 is index 2. A name without a match leaves an
  // empty list, so the index becomes -1 and the lookup below is refused.
  const index = (numbers[0] ?? 0) - 1;
  const helipad = findHelipad(airport, index);
  if (!helipad) return refuse(`${icao} has no such helipad. Use list_start_positions.`);

  const isTaken = () => isStartAt(currentStart(), airport, 'helipad', helipad);
  if (!isTaken()) await askMap({ kind: 'startHelipad', icao, index });
  if (!(await waitUntil(isTaken, MAP_LIMIT_MS))) {
    return refuse('The map did not take that helipad.');
  }
  return answer({ ...startPositionSummary() });
}

async function chooseGate(
  { icao, airport }: OpenAirport,
  { name, gate: number }: PlaceArgs,
): Promise<AssistantResult> {
  if (number === undefined && !name) {
    return refuse('Give the gate number from list_start_positions, or its name.');
  }
  // As with helipads, the number goes first and a name shared by several gates is not settled by
  // guessing.
  const numbers = number === undefined ? numbersOf(airport.startupLocations, name) : [number];
  if (numbers.length > 1) {
    // The message gives the full count but lists at most 20 numbers: of 35 gates with one name, 35
    // are reported and the first 20 shown.
    const shown = numbers.slice(0, MOST_NUMBERS).join(', ');
    return refuse(
      `${icao} has ${numbers.length} gates named "${name}" (gate numbers ${shown}). Call list_start_positions with search to compare them, then choose by gate number.`,
    );
  }
  const index = (numbers[0] ?? 0) - 1;
  const gate = findStand(airport, index);
  if (!gate) {
    const wanted = number === undefined ? `named "${name}"` : `number ${number}`;
    return refuse(`${icao} has no gate ${wanted}. Use list_start_positions.`);
  }

  const isTaken = () => isStartAt(currentStart(), airport, 'stand', gate);
  // The gate is requested by its index from 0, while the assistant speaks of numbers from 1.
  if (!isTaken()) useAppStore.getState().requestStartGate(icao, index);
  if (!(await waitUntil(isTaken, MAP_LIMIT_MS))) return refuse('The map did not take that gate.');
  return answer({ ...startPositionSummary() });
}

/** The places of that name, counted from 1. */
const numbersOf = (places: readonly { name: string }[], wanted = ''): number[] =>
  places.flatMap(({ name }, index) => (sameName(name, wanted) ? [index + 1] : []));

/** What a pin in that mode keeps, and nothing of another. */
function pinDetails(mode: CustomStartMode, args: PinArgs): Partial<StartPosition> {
  const { altitude_ft, speed_kts, deck_position, final_approach_nm } = args;
  const isAir = mode === 'air';
  const isShip = mode === 'carrier' || mode === 'frigate';
  // A ship start without an approach stands on deck, at the wanted place or the mode's default: a
  // carrier with no details gets catapult_1. With final_approach_nm 3, boatPosition is undefined
  // and boatApproachNm is 3.
  const isOnDeck = isShip && final_approach_nm === undefined;
  // Feet are multiplied and knots divided, as the second factor counts knots per metre per second:
  // 100 kt is about 51.4 m/s.
  const { metresPerFoot, knotsPerMetrePerSecond } = unitConstants;
  return {
    customStartMode: mode,
    airAltitudeM: isAir && altitude_ft ? altitude_ft * metresPerFoot : undefined,
    airSpeedMs: isAir && speed_kts ? speed_kts / knotsPerMetrePerSecond : undefined,
    airSpeedEnum: undefined,
    airSpeedUnit: 'kt',
    boatPosition: isOnDeck ? (deck_position ?? DECK_POSITIONS[mode]) : undefined,
    boatApproachNm: isShip ? final_approach_nm : undefined,
  };
}

const DECK_POSITIONS: Partial<Record<CustomStartMode, BoatPosition>> = {
  carrier: 'catapult_1',
  frigate: 'deck',
};
