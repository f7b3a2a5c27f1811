/*
 * Lays out a large airport as plain data, in metres right of and ahead of an axis that both
 * runways parallel. The constants at the top feed the taxiways as well as the stand rows, so that
 * pavement and stands move together when one of them changes. Ways come from the helpers in
 * `./ways` and stands from `standRow`. Each row yields stands, painted lines and an apron, which
 * the exported design gathers into three separate lists.
 */
import type { AirfieldDesign, RunwayDesign } from './design';
import { standRow } from './stands';
import type { Way } from './taxiGraph';
import { crossways, exits, lengthways } from './ways';

// Two parallel runways with four piers between them. Taxiways run along the field at fixed
// distances from its axis; between them the piers and their taxilanes lie across it.
const [WEST_RUNWAY, EAST_RUNWAY] = [-950, 950];
/**
 * The four lie in mirrored pairs about the axis. A and D are 190 m from their runways, which
 * leaves room on every exit for the holding point at 90 m: between -950 and -760 aircraft hold at
 * -860.
 */
const [A, B, C, D] = [-760, -670, 670, 760] as const;
/**
 * The gate lanes stop at 462 m, and `standRow` adds an apron margin of 28 m at both ends, which
 * makes 490. Change these together.
 */
const PIER_END = 490;
const [SOUTH_APRON, FIRST_LANE, LAST_LANE, NORTH_APRON] = [-1050, -560, 560, 1050] as const;
/**
 * Neighbouring lanes are 280 m apart. Stands take 120 m from either side, which leaves a strip of
 * 40 m for the pier between them.
 */
const INNER_LANES = [-280, 0, 280];

const TAXIWAY = 15;
/** Room beside a taxilane for a row of stands. */
const STANDS = 120;
/**
 * From B or C to the pier ends: 670 - 490 = 180 m.
 */
const PIER_FRONT = C - PIER_END;

const runways: RunwayDesign[] = [
  {
    ends: [
      {
        name: '04L',
        at: [WEST_RUNWAY, -1700],
        overrunM: 60,
        approachLights: 2,
        ils: { ident: 'IHW', frequencyMhz: 110.3, category: 'III' },
      },
      {
        name: '22R',
        at: [WEST_RUNWAY, 1700],
        overrunM: 60,
        approachLights: 2,
        ils: { ident: 'IHN', frequencyMhz: 109.5, category: 'III' },
      },
    ],
    widthM: 45,
    surface: 'asphalt',
    marking: 3,
    isLit: true,
  },
  {
    ends: [
      {
        name: '04R',
        at: [EAST_RUNWAY, -1300],
        overrunM: 60,
        approachLights: 4,
        ils: { ident: 'IHE', frequencyMhz: 111.55, category: 'I' },
      },
      {
        name: '22L',
        at: [EAST_RUNWAY, 2000],
        displacedM: 250,
        overrunM: 60,
        approachLights: 4,
        ils: { ident: 'IHS', frequencyMhz: 108.9, category: 'I' },
      },
    ],
    widthM: 60,
    surface: 'asphalt',
    marking: 3,
    isLit: true,
  },
];

/**
 * A `pavement` is [left, right] as seen along the way. These ways run toward larger numbers, so
 * left is west for `lengthways` and north for `crossways`. B and C come in three pieces because a
 * way has one pavement for its whole length; the pieces must share end points to stay connected.
 * Slanted exits shift 329 m along the field over 190 m across it, about 30 degrees: A5 suits
 * aircraft rolling north, A3 those rolling south.
 */
const taxiways: Way[] = [
  lengthways('A', A, [-1675, 1675]),
  lengthways('B', B, [-1675, FIRST_LANE]),
  lengthways('B', B, [FIRST_LANE, LAST_LANE], { pavement: [TAXIWAY, PIER_FRONT] }),
  lengthways('B', B, [LAST_LANE, 1675]),
  lengthways('C', C, [-1275, FIRST_LANE]),
  lengthways('C', C, [FIRST_LANE, LAST_LANE], { pavement: [PIER_FRONT, TAXIWAY] }),
  lengthways('C', C, [LAST_LANE, 1975]),
  lengthways('D', D, [-1275, 1975]),

  ...exits(WEST_RUNWAY, A, [
    ['A1', -1675, -1675],
    ['A2', -1540, -1540],
    ['A3', -600, -929],
    ['A4', -100, -429],
    ['A5', 0, 329],
    ['A6', 500, 829],
    ['A7', 1540, 1540],
    ['A8', 1675, 1675],
  ]),
  ...exits(EAST_RUNWAY, D, [
    ['D1', -1275, -1275],
    ['D2', -1140, -1140],
    ['D3', -350, -679],
    ['D4', 150, -179],
    ['D5', 300, 629],
    ['D6', 800, 1129],
    ['D7', 1840, 1840],
    ['D8', 1975, 1975],
  ]),
  ...[-1675, FIRST_LANE, 0, LAST_LANE, 1675].map((ahead) => crossways('L', ahead, [A, B])),
  ...[-1275, FIRST_LANE, 0, LAST_LANE, 1975].map((ahead) => crossways('M', ahead, [C, D])),

  crossways('S', SOUTH_APRON, [A, B]),
  crossways('S', SOUTH_APRON, [B, C], { pavement: [TAXIWAY, STANDS] }),
  crossways('S', SOUTH_APRON, [C, D]),
  crossways('N', NORTH_APRON, [A, B]),
  crossways('N', NORTH_APRON, [B, C], { pavement: [STANDS, TAXIWAY] }),
  crossways('N', NORTH_APRON, [C, D]),
  crossways('P1', FIRST_LANE, [B, C], { kind: 'taxilane', pavement: [STANDS, 25] }),
  ...INNER_LANES.map((ahead, index) =>
    crossways(`P${index + 2}`, ahead, [B, C], { kind: 'taxilane', pavement: [STANDS, STANDS] }),
  ),
  crossways('P5', LAST_LANE, [B, C], { kind: 'taxilane', pavement: [25, STANDS] }),
];

/**
 * A pier lane of 924 m holds 924 / 44 = 21 of these.
 */
const narrow = {
  apronM: STANDS,
  depthM: 88,
  spacingM: 44,
  size: 'C',
  aircraft: 'jets|turboprops',
} as const;
/**
 * On a pier lane 924 / 73 = 12.66 is rounded down to 12 stands, and the 48 m left over stay free
 * at the east end.
 */
const wide = {
  apronM: STANDS,
  depthM: 78,
  spacingM: 73,
  size: 'E',
  aircraft: 'heavy|jets',
} as const;
const AIRLINES = ['sas', 'dlh', 'klm', 'baw', 'fin', 'afr'];

/**
 * Runs from west to east, so `side: 'left'` puts stands north of the lane and numbers grow
 * eastward. Swapping the ends would flip both.
 */
const lane = (ahead: number, halfLength: number) =>
  [
    [-halfLength, ahead],
    [halfLength, ahead],
  ] as const;

/** Each pier has a letter, and stands with odd numbers on its south side, even on its north. */
const pierRows = [
  { pier: 'A', ahead: FIRST_LANE, side: 'left', ...narrow },
  { pier: 'A', ahead: -280, side: 'right', ...narrow },
  { pier: 'B', ahead: -280, side: 'left', ...narrow },
  { pier: 'B', ahead: 0, side: 'right', ...narrow },
  { pier: 'C', ahead: 0, side: 'left', ...wide },
  { pier: 'C', ahead: 280, side: 'right', ...narrow },
  { pier: 'D', ahead: 280, side: 'left', ...wide },
  { pier: 'D', ahead: LAST_LANE, side: 'right', ...wide },
] as const;

/**
 * `pier` and `ahead` are taken out first, because `standRow` copies properties it does not use
 * itself into every stand.
 */
const rows = [
  ...pierRows.map(({ pier, ahead, ...row }) =>
    standRow({
      ...row,
      lane: lane(ahead, 462),
      type: 'gate',
      operation: 'airline',
      airlines: AIRLINES,
      // `number` starts at 1 in each row, so the two sides of a pier need separate numbers: the
      // third stand is 5 on a left row and 6 on a right one.
      nameOf: (number) => `Gate ${pier}${row.side === 'left' ? 2 * number - 1 : 2 * number}`,
    }),
  ),
  standRow({
    ...wide,
    lane: lane(SOUTH_APRON, 440),
    side: 'right',
    type: 'misc',
    operation: 'cargo',
    airlines: ['fdx', 'ups', 'clx'],
    nameOf: (number) => `Cargo ${number}`,
  }),
  standRow({
    lane: lane(NORTH_APRON, 440),
    side: 'left',
    apronM: STANDS,
    depthM: 80,
    spacingM: 32,
    size: 'B',
    aircraft: 'jets|turboprops|props',
    type: 'tie_down',
    operation: 'general_aviation',
    nameOf: (number) => `General Aviation ${number}`,
  }),
];

/**
 * Tower and helipad stand on the ground between the south apron, whose pavement ends at -1035, and
 * the first pier lane, whose pavement begins at -585. The windsocks are 80 m from the runway
 * centre lines, between runway and taxiway.
 */
export const havnstad: AirfieldDesign = {
  icao: 'EKZH',
  name: 'Havnstad International',
  kind: 'land',
  position: { latitude: 56.35, longitude: 9.55 },
  axisHeading: 43.6,
  elevationFt: 92,
  metadata: {
    city: 'Havnstad',
    country: 'DNK Denmark',
    iata_code: 'HVZ',
    icao_code: 'EKZH',
    region_code: 'EK',
    transition_alt: 5000,
    transition_level: 'ATC',
  },
  runways,
  taxiways,
  holdDistanceM: 90,
  stands: rows.flatMap(({ stands }) => stands),
  markings: rows.flatMap(({ markings }) => markings),
  aprons: rows.map(({ apron }) => apron),
  helipads: [{ name: 'H1', at: [560, -820], sizeM: 25 }],
  tower: [0, -800],
  windsocks: [
    [-870, -1450],
    [870, 1700],
  ],
  frequencies: [
    { use: 'atis', mhz: 123.255, name: 'HAVNSTAD ATIS' },
    { use: 'delivery', mhz: 121.755, name: 'HAVNSTAD DELIVERY' },
    { use: 'ground', mhz: 121.905, name: 'HAVNSTAD APRON' },
    { use: 'ground', mhz: 121.73, name: 'HAVNSTAD GROUND' },
    { use: 'tower', mhz: 118.505, name: 'HAVNSTAD TOWER' },
    { use: 'tower', mhz: 119.355, name: 'HAVNSTAD TOWER EAST' },
    { use: 'approach', mhz: 119.805, name: 'HAVNSTAD APPROACH' },
    { use: 'departure', mhz: 124.98, name: 'HAVNSTAD DEPARTURE' },
  ],
};
