import type { GuidanceState } from '@app/airport/taxi/guidance/createGuidanceTracker';
import { type RunwayFrame, runwayCoordinates, runwayFrame } from '@app/airport/taxi/runwayArea';
import type { TaxiField } from '@app/airport/taxi/taxiField';
import { angleBetween, flatBearing } from '@app/airport/taxi/taxiGeometry';
import type { TaxiGraphLink } from '@app/airport/taxi/taxiGraph';
import type { GuidanceRoute } from '@common/app/flightStrip';
import type { Aircraft } from './pilot';

/** What a pilot who does as told should never meet. */
export interface RideFaults {
  /** The longest stretch without a way. */
  offRouteM: number;
  /** The longest stretch along a runway, take-off and landing apart. */
  alongRunwayM: number;
  /** One along a runway though something else led on. */
  isRunwayNeedless: boolean;
  /** How many runways the aircraft was led onto without a word. */
  silentRunways: number;
  /** How many instructions went away and soon came back. */
  repeated: number;
}

/** Shorter stretches along a runway belong to a crossing. */
export const CROSSING_M = 150;
const SOON_M = 60;

/** Looks at an aircraft for as long as it does as told. */
export function createJudge(field: TaxiField) {
  const faults: RideFaults = {
    offRouteM: 0,
    alongRunwayM: 0,
    isRunwayNeedless: false,
    silentRunways: 0,
    repeated: 0,
  };
  const frames = field.runways.flatMap(({ ends }) =>
    ends.flatMap(({ name }) => runwayFrame(field.runways, name) ?? []),
  );
  const said: { text: string; untilM: number }[] = [];
  /** The ends of runways that the pilot was told of, and has not left behind yet. */
  const endsTold = new Set<string>();
  let runwayBefore: RunwayFrame | undefined;
  /** The way by which guidance brought the aircraft onto a runway. */
  let entered: GuidanceRoute | null = null;
  let [offRouteM, alongRunwayM] = [0, 0];

  function judgeRunway(state: GuidanceState | null, aircraft: Aircraft, stepM: number): void {
    const runway = frames.find((frame) => isOnRunway(frame, aircraft));
    if (!runway) entered = state?.route ?? null;
    const isTold = runway?.key.split('/').some((end) => endsTold.has(end));
    if (runway && entered && !runwayBefore && !isTold) faults.silentRunways++;
    if (!runway) for (const end of runwayBefore?.key.split('/') ?? []) endsTold.delete(end);
    runwayBefore = runway;
    const isAlong = runway && angleBetween(runway.heading, aircraft.heading) < 15;
    alongRunwayM = isAlong && entered ? alongRunwayM + stepM : 0;
    faults.alongRunwayM = Math.max(faults.alongRunwayM, alongRunwayM);
    if (!entered || alongRunwayM <= CROSSING_M) return;
    faults.isRunwayNeedless ||= hasWayBesideRunways(field, entered);
  }

  function judgeInstruction({ view }: GuidanceState, goneM: number): void {
    if (!view.next || view.offRoute) return;
    for (const event of [view.next.event, view.following]) {
      if (event && 'runway' in event) for (const end of event.runway.split('/')) endsTold.add(end);
    }
    const text = JSON.stringify({ ...view.next.event, at: 0 });
    const last = said.at(-1);
    if (last?.text === text) {
      last.untilM = goneM;
      return;
    }
    const before = said.findLast((one) => one.text === text);
    if (before && goneM - before.untilM < SOON_M) faults.repeated++;
    said.push({ text, untilM: goneM });
  }

  return {
    faults,
    judge(state: GuidanceState | null, aircraft: Aircraft, goneM: number, stepM: number): void {
      offRouteM = state?.view.offRoute ? offRouteM + stepM : 0;
      faults.offRouteM = Math.max(faults.offRouteM, offRouteM);
      judgeRunway(state, aircraft, stepM);
      if (state) judgeInstruction(state, goneM);
    },
    /** The pilot goes elsewhere: where that leads is nobody else's fault. */
    lookAway(): void {
      entered = null;
    },
  };
}

function isOnRunway(frame: RunwayFrame, aircraft: Aircraft): boolean {
  const { along, off } = runwayCoordinates(frame, aircraft);
  const isAhead = angleBetween(frame.heading, aircraft.heading) < 90;
  return isAhead && off < frame.width / 2 && along > 0 && along < frame.length;
}

/** Whether the end of a route can be reached without taxiing along a runway or turning round. */
function hasWayBesideRunways(
  { adjacency }: TaxiField,
  { nodeIds, points: [start, next] }: GuidanceRoute,
): boolean {
  const [first, goal] = [nodeIds[0], nodeIds.at(-1)];
  if (first === undefined || !start || !next) return false;
  const seen = new Set<TaxiGraphLink>();
  const open = [{ nodeId: first, bearing: flatBearing(start, next), isOnRunway: false }];
  for (let at = open.pop(); at; at = open.pop()) {
    if (at.nodeId === goal) return true;
    for (const link of adjacency.get(at.nodeId) ?? []) {
      const bearing = link.bearing ?? at.bearing;
      const isOnRunway = link.edge.widthClass === 'runway';
      const isAlong = isOnRunway && (at.isOnRunway || link.distance > 100);
      if (seen.has(link) || isAlong || angleBetween(at.bearing, bearing) > 150) continue;
      seen.add(link);
      open.push({ nodeId: link.toNodeId, bearing, isOnRunway });
    }
  }
  return false;
}
