import {
  type FixSection,
  PATH_TERMINATORS,
  type PathTerminator,
  type ProcedureAltitude,
  type ProcedureLeg,
} from '@common/nav/procedures';

const MIN_FIELDS = 11;
const FIX_SECTIONS: readonly FixSection[] = ['A', 'C', 'D', 'E', 'N', 'P', 'V'];
/** By section and subsection. */
const OTHER_AIDS = new Map<string, FixSection>([
  ['DB', 'B'],
  ['PN', 'N'],
  ['PI', 'I'],
]);
/** By the letter of the file; all others stand for "at". Some add the height of the glide path. */
const ALTITUDE_DESCRIPTORS: Partial<Record<string, ProcedureAltitude['descriptor']>> = {
  '+': '+',
  H: '+',
  J: '+',
  V: '+',
  '-': '-',
  Y: '-',
  B: 'B',
};
const SPEED_DESCRIPTORS = ['+', '-'] as const;
const TURNS = ['L', 'R'] as const;
/** These end at an altitude, a course, a distance or by the pilot's hand. */
const ENDS_WITHOUT_FIX: readonly PathTerminator[] = [
  'CA',
  'CD',
  'CI',
  'CR',
  'VA',
  'VD',
  'VI',
  'VM',
  'VR',
];

/**
 * Reads the fields of one record of a procedure file. Of the missed approach, only the first leg
 * says that it belongs to it.
 */
export function parseCifpLeg(fields: readonly string[]): ProcedureLeg | null {
  if (fields.length < MIN_FIELDS) return null;
  /** Counted from 1, as the format does. */
  const field = (number: number) => fields[number - 1]?.trim() ?? '';
  const tenths = (number: number) => scaled(field(number), 10);
  const fixType = (number: number): FixSection => {
    const section = field(number).charAt(0).toUpperCase();
    const aid = OTHER_AIDS.get(section + field(number + 1).toUpperCase());
    return aid ?? oneOf(FIX_SECTIONS, section) ?? 'E';
  };

  const fixId = field(5);
  const pathTerminator = oneOf(PATH_TERMINATORS, field(12)) ?? 'TF';
  if (fixId === '' && !ENDS_WITHOUT_FIX.includes(pathTerminator)) return null;

  // Its blanks count.
  const description = fields[8] ?? '';
  const turnDirection = oneOf(TURNS, field(10).toUpperCase());
  const holdTime = /^T(\d+)/i.exec(field(22))?.[1];
  const isArc = pathTerminator === 'RF';
  return {
    fixId,
    fixRegion: field(6),
    fixType: fixType(7),
    pathTerminator,
    course: tenths(21),
    distance: holdTime === undefined ? tenths(22) : null,
    altitude: parseAltitude(field(23), field(24), field(25)),
    speed: numberOrNull(field(28)),
    speedDescriptor: oneOf(SPEED_DESCRIPTORS, field(27)),
    turnDirection,
    ...(turnDirection && field(13) === 'Y' && { turnDirectionValid: true }),
    recNavaid: field(14) || null,
    recNavaidRegion: field(15) || null,
    recNavaidType: field(14) ? fixType(16) : null,
    theta: tenths(19),
    rho: tenths(20),
    arcRadius: scaled(field(18), 1000),
    centerFix: (isArc && field(31)) || null,
    centerFixRegion: (isArc && field(32)) || null,
    centerFixType: isArc && field(31) ? fixType(33) : null,
    verticalAngle: scaled(field(29), 100),
    rnp: parseRnp(field(11)),
    holdTimeMin: holdTime === undefined ? null : Number(holdTime) / 10,
    isFlyOver: /^.[BY]/.test(description),
    isInitialApproachFix: /^...[ACD]/.test(description),
    isMissedApproach: /^..M/.test(description),
  };
}

function parseAltitude(
  descriptor: string,
  first: string,
  second: string,
): ProcedureAltitude | null {
  const altitude1 = parseFeet(first);
  if (altitude1 === null) return null;
  return {
    descriptor: ALTITUDE_DESCRIPTORS[descriptor] ?? '@',
    altitude1,
    altitude2: parseFeet(second),
    isFlightLevel: isFlightLevel(first),
  };
}

const isFlightLevel = (text: string) => text.startsWith('FL');

function parseFeet(text: string): number | null {
  if (!isFlightLevel(text)) return numberOrNull(text);
  const level = numberOrNull(text.slice(2));
  return level === null ? null : level * 100;
}

/** Nautical miles as two digits and a negative power of ten: 302 is 0.3, and 010 is 1. */
function parseRnp(text: string): number | null {
  const [, digits, exponent] = /^(\d{1,2})(\d?)$/.exec(text) ?? [];
  return digits === undefined ? null : Number(digits) / 10 ** Number(exponent || 1);
}

function scaled(text: string, divisor: number): number | null {
  const value = numberOrNull(text);
  return value === null ? null : value / divisor;
}

function numberOrNull(text: string): number | null {
  const value = Number.parseInt(text, 10);
  return Number.isNaN(value) ? null : value;
}

const oneOf = <Value extends string>(values: readonly Value[], text: string): Value | null =>
  values.find((value) => value === text) ?? null;
