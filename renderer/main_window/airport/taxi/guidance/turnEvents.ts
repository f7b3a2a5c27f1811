import type { GuidanceLeg, GuidanceRoute } from '@common/app/flightStrip';
import { curveAround, type RouteCurve, type RouteGeometry, turnAngleAt } from './routeGeometry';

export type TaxiTurn =
  'continue' | 'bearLeft' | 'bearRight' | 'turnLeft' | 'turnRight' | 'sharpLeft' | 'sharpRight';

export interface TurnEvent {
  kind: 'turn';
  turn: TaxiTurn;
  /** The taxiway that the aircraft turns onto; empty where that has no name, or is still the same. */
  name: string;
  /** Metres along the route at which the turn begins. */
  at: number;
}

/** Such a turn is told also where the name stays, if another taxiway leads straighter on. */
const TURN_OFF_DEG = 45;
/** Shorter stretches only join two taxiways, and two turns would be told at once. */
const MIN_STRETCH_M = { named: 25, unnamed: 100 };

export function turnEvents({ legs }: GuidanceRoute, geometry: RouteGeometry): TurnEvent[] {
  const { alongs, total } = geometry;
  const turns: (RouteCurve & Pick<TurnEvent, 'turn' | 'name'>)[] = [];
  const changes = taxiwayChanges(legs, geometry);
  for (const [index, { leftAt, beginsAt, name }] of changes.entries()) {
    const curve = curveAround(geometry, leftAt, beginsAt, {
      from: turns.at(-1)?.to ?? 0,
      to: alongs[changes[index + 1]?.leftAt ?? alongs.length - 1] ?? total,
    });
    const isExit = legs[leftAt - 1]?.isRunway === true;
    const turn = isExit ? exitTurn(geometry, leftAt, curve) : classifyTurn(curve.angle);
    turns.push({ ...curve, turn, name });
  }
  for (const [index, along] of alongs.entries()) {
    const isTold = turns.some(
      ({ from, to }) => along > from - MIN_STRETCH_M.named && along < to + MIN_STRETCH_M.named,
    );
    if (!legs[index]?.turnsOff || isTold) continue;
    const curve = curveAround(geometry, index, index, {
      from: Math.max(0, ...turns.map(({ to }) => to).filter((to) => to < along)),
      to: Math.min(total, ...turns.map(({ from }) => from).filter((from) => from > along)),
    });
    if (Math.abs(curve.angle) < TURN_OFF_DEG) continue;
    turns.push({ ...curve, turn: classifyTurn(curve.angle), name: '' });
  }
  return turns
    .filter(({ turn, name }) => turn !== 'continue' || name !== '')
    .map(({ turn, name, from }) => ({ kind: 'turn', turn, name, at: from }));
}

/** Where the aircraft comes onto another taxiway, as points of the route. */
interface TaxiwayChange {
  name: string;
  leftAt: number;
  beginsAt: number;
}

/** Nobody expects that, so it is told also where the name stays. */
const TURN_ROUND_DEG = 150;

function taxiwayChanges(legs: readonly GuidanceLeg[], geometry: RouteGeometry): TaxiwayChange[] {
  const { alongs } = geometry;
  const isBack = (index: number) => Math.abs(turnAngleAt(geometry, index, index)) > TURN_ROUND_DEG;
  const changes: TaxiwayChange[] = [];
  /** Runways have no name here: they are entered, and the turn onto one is told for itself. */
  let current: { name: string | null; end: number } | undefined;
  for (let start = 0, end = 0; start < legs.length; start = end) {
    const { name: ownName = '', isRunway } = legs[start] ?? {};
    do end++;
    while (end < legs.length && legs[end]?.name === ownName && !isBack(end));
    const name = isRunway ? null : ownName;
    const length = (alongs[end] ?? 0) - (alongs[start] ?? 0);
    const turnsBack = start > 0 && isBack(start);
    if (turnsBack || length >= MIN_STRETCH_M[name ? 'named' : 'unnamed']) {
      const isNew = start > 0 && (turnsBack || name !== current?.name);
      if (isNew) changes.push({ name: name ?? '', leftAt: current?.end ?? start, beginsAt: start });
      current = { name, end };
    } else if (isRunway && current) {
      // It is only crossed.
      current = { ...current, end };
    }
  }
  return changes;
}

const EXIT_LOOK_AHEAD_M = 150;

/** A fast exit leaves the runway at so small an angle that only its end shows the side. */
function exitTurn(geometry: RouteGeometry, index: number, { angle }: RouteCurve): TaxiTurn {
  const turn = classifyTurn(angle);
  if (turn !== 'continue') return turn;
  return turnAngleAt(geometry, index, index, EXIT_LOOK_AHEAD_M) < 0 ? 'bearLeft' : 'bearRight';
}

export function classifyTurn(angle: number): TaxiTurn {
  const sharpness = Math.abs(angle);
  if (sharpness < 25) return 'continue';
  const side = angle > 0 ? 'Right' : 'Left';
  if (sharpness < 60) return `bear${side}`;
  return sharpness < 130 ? `turn${side}` : `sharp${side}`;
}
