/** Types that climb less high than others of their class, by what they are certified for. */
const CEILINGS_FT: readonly (readonly [ceilingFt: number, types: string])[] = [
  [39_800, 'A318 A319 A320 A321 A19N A20N A21N'],
  [37_000, 'B732 B733 B734 B735 B712 MD81 MD82 MD83 MD87 MD88 MD90 E135 E145'],
  [35_000, 'F70 F100'],
  [25_000, 'AT43 AT45 AT46 AT72 AT75 AT76 DH8A DH8B DH8C DH8D DHC6'],
];

const CEILING_BY_TYPE = new Map(
  CEILINGS_FT.flatMap(([ceilingFt, types]) =>
    types.split(' ').map((type) => [type, ceilingFt] as const),
  ),
);

/** Null where the type sets no limit of its own. */
export const serviceCeilingFt = (icao: string | null): number | null =>
  CEILING_BY_TYPE.get(icao?.trim().toUpperCase() ?? '') ?? null;
