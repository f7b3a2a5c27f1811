import { type BeaconKind, beaconKind, type Navaid } from '@common/nav/navaid';
import { BEACON_SECTIONS, type ProcedureLeg } from '@common/nav/procedures';

/** A beacon can have the name of the localizer beside it, which has no kind. */
const key = (ident: string, region: string | null, kind: BeaconKind | null | undefined) =>
  [ident, region, kind].join('/');

/** The navaids that a procedure leads to or is flown by. */
export function procedureNavaids(
  legs: readonly ProcedureLeg[],
  navaids: readonly Navaid[],
): Navaid[] {
  const named = new Set<string>();
  for (const { fixId, fixRegion, fixType, recNavaid, recNavaidRegion, recNavaidType } of legs) {
    const kind = BEACON_SECTIONS[fixType];
    if (kind) named.add(key(fixId, fixRegion, kind));
    if (recNavaid && recNavaidType) {
      named.add(key(recNavaid, recNavaidRegion, BEACON_SECTIONS[recNavaidType]));
    }
  }
  return navaids.filter((navaid) => named.has(key(navaid.id, navaid.country, beaconKind(navaid))));
}
