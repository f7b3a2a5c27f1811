import type { StandCode } from '@common/airports/airport';
import { typeDesignator } from './performanceProfile';

export type AirlinerStandCode = Exclude<StandCode, 'A' | 'B'>;

/** The size of stand that larger types need, by their wingspan. */
const TYPES_BY_CODE: readonly (readonly [code: AirlinerStandCode, types: string])[] = [
  ['D', 'A306 A30B A310 A400 B752 B753 B762 B763 B764 C17 DC10 IL62 IL76 IL86 L101 MD11 T154 T204'],
  ['E', 'A332 A333 A338 A339 A342 A343 A345 A346 A359 A35K'],
  ['E', 'B741 B742 B743 B744 B772 B773 B77L B77W B788 B789 B78X IL96'],
  ['F', 'A124 A388 B748 C5M'],
];

const CODE_BY_TYPE = new Map(
  TYPES_BY_CODE.flatMap(([code, types]) => types.split(' ').map((type) => [type, code] as const)),
);

/** What an airliner needs; most are as large as an A320. */
export const standCodeOfType = (type: string | null): AirlinerStandCode =>
  CODE_BY_TYPE.get(typeDesignator(type ?? '')) ?? 'C';
