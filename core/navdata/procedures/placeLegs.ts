/*
 * Fills in coordinates for the legs of an airport's procedures by asking a resolver for each fix,
 * recommended navaid and arc centre. The resolver is wrapped in a cache that lives for one call,
 * and each leg is copied rather than changed. What cannot be found stays without coordinates, and
 * no leg is dropped for it.
 */
import type { Position } from '@common/geo/position';
import { procedureRunway } from '@common/nav/procedureRunway';
import type {
  AirportProcedures,
  FixSection,
  Procedure,
  ProcedureLeg,
} from '@common/nav/procedures';
import type { FixResolver } from '../cache/fixResolver';

/** The same procedures with the positions of their fixes, navaids and arc centres. */
export function resolveProcedurePositions(
  { icao, sids, stars, approaches }: AirportProcedures,
  resolveFix: FixResolver,
): AirportProcedures {
  const resolveOnce = remember(resolveFix);
  const place = (procedure: Procedure): Procedure => ({
    ...procedure,
    waypoints: procedure.waypoints.map((leg) =>
      resolveLegPositions(leg, procedureRunway(procedure), resolveOnce),
    ),
  });
  return {
    icao,
    sids: sids.map(place),
    stars: stars.map(place),
    approaches: approaches.map(place),
  };
}

/** Hundreds of variants share a few fixes. */
function remember(resolveFix: FixResolver): FixResolver {
  const places = new Map<string, Position | null>();
  return (...fix) => {
    // A null in the arguments joins as an empty string, so a fix without a runway ends its key
    // with a slash.
    const key = fix.join('/');
    // Asks with has, not get, so that a failed search is remembered as null and not repeated.
    if (!places.has(key)) places.set(key, resolveFix(...fix));
    return places.get(key) ?? null;
  };
}

function resolveLegPositions(
  leg: ProcedureLeg,
  runway: string | null,
  resolveFix: FixResolver,
): ProcedureLeg {
  // Only type "I" depends on the runway. Passing null for the others lets variants for different
  // runways share one cache entry.
  const placeOf = (id: string | null, region: string | null, type: FixSection | null) =>
    id && type ? resolveFix(id, region ?? '', type, type === 'I' ? runway : null) : null;
  const fix = placeOf(leg.fixId, leg.fixRegion, leg.fixType);
  const navaid = placeOf(leg.recNavaid, leg.recNavaidRegion, leg.recNavaidType);
  const center = placeOf(leg.centerFix, leg.centerFixRegion, leg.centerFixType);
  // Spreading null adds nothing, so an unresolved leg keeps its fields and only has resolved set
  // to false.
  return {
    ...leg,
    resolved: fix !== null,
    ...fix,
    ...(navaid && { recNavaidLatitude: navaid.latitude, recNavaidLongitude: navaid.longitude }),
    ...(center && { centerFixLatitude: center.latitude, centerFixLongitude: center.longitude }),
  };
}
