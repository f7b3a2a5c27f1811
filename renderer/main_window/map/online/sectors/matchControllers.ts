import { oncePerObject } from '@common/collections/oncePerObject';
import type { VatsimFir, VatsimSectorDataset, VatsimTracon } from '@common/feeds/vatsimSectors';
import { callsignParts, stationRoleFromCallsign } from '../atcRoles';

interface Controller {
  callsign: string;
}

/** The regions that have a controller. Where several share a boundary, one stands for all. */
export function matchFirControllers(
  dataset: VatsimSectorDataset,
  controllers: readonly Controller[],
): VatsimFir[] {
  const staffed = new Set(
    controllers.flatMap((controller) => findFirs(dataset, controller).map(({ id }) => id)),
  );
  return firBoundaries(dataset).filter(({ id }) => staffed.has(id));
}

/** One region for each boundary. */
export const firBoundaries = oncePerObject(({ firs }: VatsimSectorDataset): VatsimFir[] =>
  [...Map.groupBy(firs, ({ id }) => id).values()].flatMap(([first]) => first ?? []),
);

/** Of what is known by a callsign's beginning, the longest counts: LON_S_CTR has only the south. */
function findFirs(dataset: VatsimSectorDataset, { callsign }: Controller): readonly VatsimFir[] {
  const role = stationRoleFromCallsign(callsign);
  if (role !== 'CTR' && role !== 'FSS') return [];
  for (const firsByName of firIndexes(dataset)) {
    for (const beginning of beginnings(callsign)) {
      const firs = firsByName.get(beginning);
      if (firs) return firs;
    }
  }
  return [];
}

/** By what a callsign can begin with. Each of these counts only where those before it have nothing. */
const firIndexes = oncePerObject(({ firs, uirs }: VatsimSectorDataset) => {
  const byName = (nameOf: (fir: VatsimFir) => string | undefined) =>
    Map.groupBy(firs, (fir) => nameOf(fir)?.toUpperCase());
  const byIcao = byName(({ icao }) => icao);
  const byBoundary = byName(({ id }) => id);
  const upperRegions = uirs.map(({ icao, firs: codes }): [string, VatsimFir[]] => [
    icao.toUpperCase(),
    codes.map(toUpperCase).flatMap((code) => byIcao.get(code) ?? byBoundary.get(code) ?? []),
  ]);
  return [
    byName(({ callsign }) => callsign),
    byName(({ callsign, icao }) => callsignParts(callsign ?? icao)[0]),
    byIcao,
    new Map(upperRegions),
  ];
});

const toUpperCase = (text: string) => text.toUpperCase();

/** The areas of approach controls that have a controller. */
export function matchTraconControllers(
  { tracons }: VatsimSectorDataset,
  controllers: readonly Controller[],
): VatsimTracon[] {
  const staffed = new Set(controllers.map((controller) => matchTracon(tracons, controller)));
  return tracons.filter((tracon) => staffed.has(tracon));
}

/** A tower has an area only where one is meant for towers, which its suffix tells. */
function matchTracon(
  tracons: readonly VatsimTracon[],
  { callsign }: Controller,
): VatsimTracon | undefined {
  const role = stationRoleFromCallsign(callsign);
  if (role !== 'APP' && role !== 'TWR') return undefined;
  const candidates = tracons.filter(({ suffix }) =>
    suffix ? endings(callsign).includes(joinParts(suffix)) : role === 'APP',
  );
  for (const beginning of beginnings(callsign)) {
    const match = candidates.find(({ prefixes }) => prefixes.map(joinParts).includes(beginning));
    if (match) return match;
  }
  return undefined;
}

/** LAX_U_APP, LAX_U and LAX. */
const beginnings = (callsign: string): string[] =>
  callsignParts(callsign).map((_, index, parts) => parts.slice(0, parts.length - index).join('_'));

/** JFK_F_APP, F_APP and APP. */
const endings = (callsign: string): string[] =>
  callsignParts(callsign).map((_, index, parts) => parts.slice(index).join('_'));

const joinParts = (text: string): string => callsignParts(text).join('_');
