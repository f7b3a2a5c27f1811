import type { Navaid } from '@common/nav/navaid';
import type { ProcedureLeg } from '@common/nav/procedures';

/** How a leg names the database section of a fix that is a navaid. */
const NAVAID_FIX_TYPES = ['D', 'V', 'N'];

const key = (ident: string, region: string | null | undefined) => `${ident}/${region ?? ''}`;

/** The navaids that a procedure leads to or is flown by. */
export function procedureNavaids(
  legs: readonly ProcedureLeg[],
  navaids: readonly Navaid[],
): Navaid[] {
  const named = new Set<string>();
  for (const { fixId, fixRegion, fixType, recNavaid, recNavaidRegion } of legs) {
    if (fixId && fixType && NAVAID_FIX_TYPES.includes(fixType)) named.add(key(fixId, fixRegion));
    if (recNavaid) named.add(key(recNavaid, recNavaidRegion));
  }
  return navaids.filter(({ id, country }) => named.has(key(id, country)));
}
