/*
 * Converts an aircraft's performance to and from the XML of performance files. Reading cuts out
 * the blocks for options and figures, turns their text into a profile with fuel in pounds, and
 * collects problems on the way; the first one becomes the result. Writing builds a tree of
 * elements from the profile and prints it with indentation. Both directions share one factor
 * between pounds and the file's fuel unit, so a change to it affects reading and writing alike.
 */
import {
  type AircraftPerformanceProfile,
  type FuelType,
  fuelDensityLbsPerGal,
  RUNWAY_TYPES,
  type StageFigures,
} from './performanceProfile';
import { decodeXml, escapeXml, xmlPathText } from './xmlElement';

/** Aircraft performance as flight planners exchange it, in `.lnmperf` files. */

export type PerformanceFileReading =
  | { ok: true; profile: AircraftPerformanceProfile }
  | { ok: false; error: 'notLnmperf' }
  | ({ ok: false } & LnmPerfError);

export interface LnmPerfError {
  error: 'missingField' | 'badNumber';
  /** The path of the element within its block, as "Climb/SpeedKtsTAS". */
  field: string;
}

export interface PerformanceFileHeader {
  programName: string;
  programVersion: string;
  now: Date;
}

const SCHEMA_INSTANCE = 'http://www.w3.org/2001/XMLSchema-instance';
const SCHEMA = 'https://www.littlenavmap.org/schema/lnmperf.xsd';
const DOCUMENTATION = 'https://www.littlenavmap.org/lnmperf.html';
/**
 * Number() alone would accept an empty text as 0 and also hexadecimal forms, so the whole text has
 * to match this first.
 */
const DECIMAL_NUMBER = /^[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?$/i;

/**
 * Missing blocks end the reading at once, since nothing within them could be read. Later problems
 * are collected instead.
 */
export function parseLnmPerf(xml: string): PerformanceFileReading {
  const root = xmlPathText(xml, ['LittleNavmap', 'AircraftPerf']);
  if (root === null) return { ok: false, error: 'notLnmperf' };
  const options = xmlPathText(root, ['Options']);
  if (options === null) return { ok: false, error: 'missingField', field: 'Options' };
  const perf = xmlPathText(root, ['Perf']);
  if (perf === null) return { ok: false, error: 'missingField', field: 'Perf' };

  // Everything is read in the order in which the first problem counts.
  const problems: LnmPerfError[] = [];
  // A missing element is noted and read as empty text, so that the reading can go on without a
  // check after each call.
  const required = (block: string, field: string): string => {
    const text = xmlPathText(block, field.split('/'));
    if (text === null) problems.push({ error: 'missingField', field });
    return decodeXml(text ?? '').trim();
  };
  // Missing text is accepted as empty here, without a problem being noted.
  const optional = (field: string): string => decodeXml(xmlPathText(options, [field]) ?? '').trim();
  // Any text other than "1" or "true" counts as false. Only a missing element is a problem.
  const flag = (field: string): boolean =>
    ['1', 'true'].includes(required(options, field).toLowerCase());
  const number = (field: string): number => {
    // A missing element has already been noted by the call below, and its empty text also fails as
    // a number. Comparing the counts keeps it from being reported a second time as a bad number.
    const problemsBefore = problems.length;
    const text = required(perf, field);
    const value = DECIMAL_NUMBER.test(text) ? Number(text) : Number.NaN;
    // This also turns down a number such as 1e999, which matches the pattern but overflows to
    // infinity.
    if (Number.isFinite(value)) return value;
    if (problems.length === problemsBefore) problems.push({ error: 'badNumber', field });
    // Merely fills the profile, which is not returned once a problem has been noted.
    return 0;
  };

  // The two flags have to be read before any fuel, because they decide the unit of all fuel
  // figures.
  const fuelType: FuelType = flag('JetFuel') ? 'jet' : 'avgas';
  const fuelAsVolume = flag('FuelAsVolume');
  const lbsPerUnit = fuelUnitLbs({ fuelType, fuelAsVolume });
  // With jet fuel by volume, 1000 in the file becomes 6700 lb. By weight the factor is 1.
  const fuel = (field: string): number => number(field) * lbsPerUnit;
  // The speed is read first, so an empty stage is reported by its SpeedKtsTAS.
  const stage = (name: string): StageFigures => ({
    speedKt: number(`${name}/SpeedKtsTAS`),
    fuelFlowLbsPerHour: fuel(`${name}/FuelFlowLbsGalPerHour`),
  });
  // Files hold a descent as a negative speed, but a profile keeps both directions positive.
  const verticalStage = (name: string) => ({
    ...stage(name),
    verticalSpeedFpm: Math.abs(number(`${name}/VertSpeedFtPerMin`)),
  });
  const runwayType = required(perf, 'RunwayType').toUpperCase();

  // Properties are evaluated from top to bottom, so moving one can change which problem is
  // reported. A surface that is not known becomes HARD, though a missing element is still a
  // problem.
  const profile: AircraftPerformanceProfile = {
    fuelType,
    fuelAsVolume,
    runwayType: RUNWAY_TYPES.find((known) => known === runwayType) ?? 'HARD',
    name: optional('Name'),
    aircraftType: required(options, 'AircraftType').toUpperCase(),
    description: optional('Description'),
    usableFuelLbs: fuel('UsableFuelLbsGal'),
    reserveFuelLbs: fuel('ReserveFuelLbsGal'),
    taxiFuelLbs: fuel('TaxiFuelLbsGal'),
    extraFuelLbs: fuel('ExtraFuelLbsGal'),
    contingencyPercent: number('ContingencyFuelPercent'),
    minRunwayLengthFt: number('MinRunwayLengthFt'),
    climb: verticalStage('Climb'),
    cruise: stage('Cruise'),
    descent: verticalStage('Descent'),
    alternate: stage('Alternate'),
  };
  const [problem] = problems;
  return problem ? { ok: false, ...problem } : { ok: true, profile };
}

/**
 * Pounds in one unit of the file. Reading multiplies by it and writing divides by it.
 */
const fuelUnitLbs = ({
  fuelType,
  fuelAsVolume,
}: Pick<AircraftPerformanceProfile, 'fuelType' | 'fuelAsVolume'>): number =>
  fuelAsVolume ? fuelDensityLbsPerGal[fuelType] : 1;

/** An element with its text, or with the elements that it holds. */
type XmlElement = readonly [name: string, content: string | readonly XmlElement[]];

export function writeLnmPerf(
  profile: AircraftPerformanceProfile,
  { programName, programVersion, now }: PerformanceFileHeader,
): string {
  const fuel = (lbs: number): string => formatPerfNumber(lbs / fuelUnitLbs(profile));
  // The order of the elements here is the order in the file; climb and descent append their
  // vertical speed after it.
  const stage = ({ speedKt, fuelFlowLbsPerHour }: StageFigures): XmlElement[] => [
    ['FuelFlowLbsGalPerHour', fuel(fuelFlowLbsPerHour)],
    ['SpeedKtsTAS', formatPerfNumber(speedKt)],
  ];
  const { climb, descent } = profile;
  const blocks: XmlElement[] = [
    [
      'Header',
      [
        ['CreationDate', localDateTime(now)],
        ['FileVersion', '1.0'],
        ['ProgramName', programName],
        ['ProgramVersion', programVersion],
        ['Documentation', DOCUMENTATION],
      ],
    ],
    [
      'Options',
      [
        ['Name', profile.name],
        ['AircraftType', profile.aircraftType],
        ['Description', profile.description],
        ['FuelAsVolume', profile.fuelAsVolume ? '1' : '0'],
        ['JetFuel', profile.fuelType === 'jet' ? '1' : '0'],
      ],
    ],
    [
      'Perf',
      [
        ['ContingencyFuelPercent', formatPerfNumber(profile.contingencyPercent)],
        ['ExtraFuelLbsGal', fuel(profile.extraFuelLbs)],
        ['MinRunwayLengthFt', formatPerfNumber(profile.minRunwayLengthFt)],
        ['ReserveFuelLbsGal', fuel(profile.reserveFuelLbs)],
        ['RunwayType', profile.runwayType],
        ['TaxiFuelLbsGal', fuel(profile.taxiFuelLbs)],
        ['UsableFuelLbsGal', fuel(profile.usableFuelLbs)],
        ['Alternate', stage(profile.alternate)],
        [
          'Climb',
          [...stage(climb), ['VertSpeedFtPerMin', formatPerfNumber(climb.verticalSpeedFpm)]],
        ],
        ['Cruise', stage(profile.cruise)],
        [
          'Descent',
          [...stage(descent), ['VertSpeedFtPerMin', formatPerfNumber(-descent.verticalSpeedFpm)]],
        ],
      ],
    ],
  ];
  // The empty last entry makes the joined text end with a line break.
  return [
    '<?xml version="1.0" encoding="UTF-8"?>',
    `<LittleNavmap xmlns:xsi="${SCHEMA_INSTANCE}" xsi:noNamespaceSchemaLocation="${SCHEMA}">`,
    ...xmlLines(['AircraftPerf', blocks], '  '),
    '</LittleNavmap>',
    '',
  ].join('\n');
}

/**
 * Calls itself for nested elements, two spaces deeper each time. Just the text is escaped, so
 * names must already be valid in XML.
 */
function xmlLines([name, content]: XmlElement, indent: string): string[] {
  if (typeof content === 'string') return [`${indent}<${name}>${escapeXml(content)}</${name}>`];
  const inner = content.flatMap((element) => xmlLines(element, `${indent}  `));
  return [`${indent}<${name}>`, ...inner, `${indent}</${name}>`];
}

/** At most three decimals, and at least one. */
function formatPerfNumber(value: number): string {
  // The fallback turns NaN into 0, so that never reaches the file. A whole number gets its decimal
  // on the next line: 1361 becomes "1361.0", while 383.6 stays as it is.
  const rounded = Math.round(value * 1000) / 1000 || 0;
  return Number.isInteger(rounded) ? `${rounded}.0` : String(rounded);
}

/**
 * Gives local time without a zone, as in 2024-05-01T09:05:00. Months count from 0, hence the added
 * 1.
 */
function localDateTime(time: Date): string {
  const two = (value: number) => String(value).padStart(2, '0');
  const date = [time.getFullYear(), two(time.getMonth() + 1), two(time.getDate())].join('-');
  return `${date}T${[time.getHours(), time.getMinutes(), time.getSeconds()].map(two).join(':')}`;
}
