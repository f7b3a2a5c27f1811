import type { StandCode } from '@common/airports/airport';
import { byType } from './byType';
import { typeDesignator } from './performanceProfile';

export type JetStandCode = Exclude<StandCode, 'A'>;

/** The size of stand that business jets and larger airliners need, by their wingspan. */
const TYPES_BY_CODE: readonly (readonly [code: JetStandCode, types: string])[] = [
  ['B', 'ASTR BE40 C25A C25B C25C C25M C500 C501 C510 C525 C550 C551 C560 C56X C650 C680 C68A'],
  ['B', 'C700 C750 CL30 CL35 CL60 E35L E50P E545 E550 E55P EA50 F2TH F900 FA10 FA20 FA50 G150'],
  ['B', 'G280 GALX GLF4 H25B H25C HDJT LJ31 LJ35 LJ40 LJ45 LJ55 LJ60 LJ70 LJ75 PC24 PRM1 SF50'],
  ['D', 'A306 A30B A310 A3ST A400 B703 B720 B752 B753 B762 B763 B764 C17 DC10 DC86 DC87'],
  ['D', 'IL62 IL76 IL86 L101 MD11 T154 T204 VC10'],
  ['E', 'A332 A333 A337 A338 A339 A342 A343 A345 A346 A359 A35K'],
  ['E', 'B741 B742 B743 B744 B74S B772 B773 B778 B779 B77L B77W B788 B789 B78X BLCF IL96'],
  ['F', 'A124 A225 A388 B748 C5M'],
];

const CODE_BY_TYPE = byType(TYPES_BY_CODE);

/** What a jet needs; most are as large as an A320. */
export const standCodeOfType = (type: string | null): JetStandCode =>
  CODE_BY_TYPE.get(typeDesignator(type ?? '')) ?? 'C';
