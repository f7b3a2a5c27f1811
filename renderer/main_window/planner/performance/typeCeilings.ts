import { LEVEL_STEP_FT } from '../cruiseLevels';
import { byType } from './byType';
import { builtinPerformance, typeDesignator } from './performanceProfile';

/** Types that are flown less high than others of their class. */
const CEILINGS_FT: readonly (readonly [ceilingFt: number, types: string])[] = [
  [39_800, 'A318 A19N A20N'],
  [37_000, 'B732 B733 B734 B735 B712 MD81 MD82 MD83 MD87 MD88 MD90 CRJ7 CRJ9 CRJX'],
  [37_000, 'E135 E140 E145 E170 E175 E195 E45X E75L E75S'],
  // With the fuel for a long flight.
  [36_000, 'A21N A306 A310 A345 A346 B741 B742 B743 B748 B753 B762 B763 B764 B772 B773 B77L'],
  [36_000, 'B703 DC10 L101 MD11'],
  [35_000, 'A30B A3ST B721 B722 CRJ1 CRJ2 DC91 DC93 DC95 F28 F70 F100 RJ1H RJ70 RJ85'],
  [31_000, 'B461 B462 B463 SF50'],
  [25_000, 'B190 DH8A DH8B DH8C DH8D DHC7 F27 F50 JS31 JS32 SF34 YK40'],
  [23_000, 'AN24 AN26 AT43 AT45 AT46 AT72 AT73 AT75 AT76'],
  // Without a pressure cabin.
  [12_500, 'AN28 BE99 BN2T C208 C212 D228 DH2T DH3T DHC6 E110 K100 L410 NOMA PC6T SC7 SH33 SH36'],
];

const CEILING_BY_TYPE = byType(CEILINGS_FT);

/** How high a type cruises: as its figures have it, if there are any. Null where only its class tells. */
export function typeCeilingFt(icao: string | null): number | null {
  const type = typeDesignator(icao ?? '');
  const figures = builtinPerformance(type);
  return figures
    ? Math.round(figures.cruiseAltitudeFt / LEVEL_STEP_FT) * LEVEL_STEP_FT
    : (CEILING_BY_TYPE.get(type) ?? null);
}
