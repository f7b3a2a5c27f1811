import type { Procedure } from '@common/nav/procedures';
import type { FmsPlanWaypoint } from '@common/plan/fmsPlan';
import { firstProcedureFix, lastProcedureFix, procedureFixes } from './procedureFixes';

interface FiledJoins {
  sid: Procedure | undefined;
  /** The STAR, or the approach where there is none. */
  inbound: Procedure | undefined;
  /** Routes to this airport end where such a procedure begins. */
  isRouteEnd: boolean;
  /** The airway that leads from one fix straight to another, if one does. */
  airwayBetween: (from: FmsPlanWaypoint, to: FmsPlanWaypoint) => Promise<string | null>;
}

/**
 * The route of a plan file from where its SID ends to where its STAR begins. Some files leave these
 * two fixes out, since the simulator takes them from the procedures; others list every fix of them.
 */
export async function joinFiledRoute(
  enroute: readonly FmsPlanWaypoint[],
  { sid, inbound, isRouteEnd, airwayBetween }: FiledJoins,
): Promise<FmsPlanWaypoint[]> {
  const exit = lastProcedureFix(sid);
  const entry = firstProcedureFix(inbound);
  const outbound = exit ? fromExit(enroute, exit, fixIds(sid)) : [...enroute];
  const place = outbound.findLastIndex(({ id }) => id === entry?.id);
  const after = outbound.slice(place + 1);
  if (place >= 0 && after.every(({ id }) => fixIds(inbound).has(id))) {
    return outbound.slice(0, place + 1);
  }
  if (place >= 0) return outbound;
  const last = outbound.at(-1);
  const airway = last && entry && (await airwayBetween(last, entry));
  if (airway) return [...outbound, { ...entry, via: airway }];
  // A file names at least one fix of its route. Where none but the SID's end is there, none was left out.
  if (enroute.every(({ id }) => id === exit?.id)) return [...enroute];
  return entry && isRouteEnd ? [...outbound, { ...entry, via: 'DRCT' }] : outbound;
}

function fromExit(
  enroute: readonly FmsPlanWaypoint[],
  exit: FmsPlanWaypoint,
  sidFixes: ReadonlySet<string>,
): FmsPlanWaypoint[] {
  const place = enroute.findIndex(({ id }) => id === exit.id);
  if (place < 0) return [{ ...exit, via: 'DRCT' }, ...enroute];
  const isSidBefore = enroute.slice(0, place).every(({ id }) => sidFixes.has(id));
  return isSidBefore ? enroute.slice(place) : [...enroute];
}

const fixIds = (procedure: Procedure | undefined): ReadonlySet<string> =>
  new Set(procedure ? procedureFixes(procedure).map(({ id }) => id) : []);
