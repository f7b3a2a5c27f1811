/*
 * Turns an approach identifier into its chart title by trying three shapes in turn: a helicopter
 * course, a runway, then a three-letter code. The first shape that matches decides the result.
 * Where no type name is found for it, the original name is returned, neither trimmed nor
 * upper-cased.
 */
import type { Procedure } from './procedures';

type NamedApproach = Pick<
  Procedure,
  'name' | 'approachType' | 'approachQualifier2' | 'orLocalizer' | 'helicopter'
>;

/** By the route type letter of ARINC 424, with which the identifier begins as a rule. */
const TYPE_NAMES: Record<string, string> = {
  B: 'LOC BC',
  D: 'VOR/DME',
  F: 'FMS',
  G: 'IGS',
  H: 'RNAV (RNP)',
  I: 'ILS',
  J: 'GLS',
  L: 'LOC',
  M: 'MLS',
  N: 'NDB',
  P: 'GPS',
  Q: 'NDB/DME',
  R: 'RNAV (GPS)',
  S: 'VOR/DME',
  T: 'TACAN',
  U: 'SDF',
  V: 'VOR',
  W: 'MLS',
  X: 'LDA',
  Y: 'MLS',
};

/** Of approaches that lead to no runway of their own. */
const CODE_NAMES: Record<string, string> = {
  VOR: 'VOR',
  RNV: 'RNAV (GPS)',
  NDB: 'NDB',
  VDM: 'VOR/DME',
  NDM: 'NDB/DME',
  ILS: 'ILS',
  LDM: 'LOC/DME',
  LOC: 'LOC',
  GPS: 'GPS',
  LDA: 'LDA',
  LBC: 'LOC BC',
  TCN: 'TACAN',
};

const HELICOPTER_ID = /^([A-Z])(\d{3})$/;
/**
 * The side is taken before the variant: "I06LZ" gives 06L and Z, "R09-Y" gives 09 and Y.
 */
const RUNWAY_ID = /^([A-Z])(\d{2}[LCRT]?)-?([A-Z\d]?)$/;
const CODE_ID = /^([A-Z]{3})([A-Z\d]?)$/;

/** An approach as its chart is titled: "I27R" is "ILS RWY 27R". What follows no rule stays as it is. */
export function procedureDisplayName(approach: NamedApproach): string {
  const id = approach.name.trim().toUpperCase();
  const prefix = approach.helicopter ? 'COPTER ' : '';
  // An undefined or empty name passes through unrefined, so callers can still test the result for
  // a missing type.
  const refine = (name: string | undefined) => name && refineName(name, approach);
  const givenType = approach.approachType && TYPE_NAMES[approach.approachType];

  const [, copterLetter = '', number] = (approach.helicopter && HELICOPTER_ID.exec(id)) || [];
  // Without the helicopter flag the match is skipped, and number stays undefined.
  if (number) {
    const type = refine(givenType || TYPE_NAMES[copterLetter]);
    return type ? `${prefix}${type} ${number}` : approach.name;
  }

  const [, letter = '', runway, runwayVariant] = RUNWAY_ID.exec(id) ?? [];
  if (runway) {
    const type = refine(givenType || TYPE_NAMES[letter]);
    // The variant group matches even when empty, and the empty text then adds no stray space.
    const variant = runwayVariant && ` ${runwayVariant}`;
    return type ? `${prefix}${type}${variant} RWY ${runway}` : approach.name;
  }

  const [, code, codeVariant] = CODE_ID.exec(id) ?? [];
  if (!code) return approach.name;
  const name = CODE_NAMES[code];
  // Codes in C that the table lacks, such as "CVA", rely on the route type alone: V gives "VOR",
  // none leaves "CVA".
  if (!name && code.startsWith('C')) return refine(givenType) || approach.name;
  const variant = codeVariant && `-${codeVariant}`;
  return name ? `${refine(name)}${variant}` : approach.name;
}

function refineName(name: string, { approachQualifier2, orLocalizer }: NamedApproach): string {
  if (name === 'RNAV (GPS)' && approachQualifier2 === 'P') return 'RNAV (RNP)';
  return name === 'ILS' && orLocalizer ? 'ILS OR LOC' : name;
}
