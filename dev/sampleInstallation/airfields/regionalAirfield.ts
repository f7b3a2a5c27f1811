/*
 * Builds a complete airfield from a short plan: the runway length and the number of gates fix
 * where nearly everything else goes. The main runway is centred on the origin, and taxiway,
 * terminal and light aircraft lie to its right. Stand rows are computed first, then the ways that
 * must reach them, from the same lane positions. An optional crossing runway is appended with its
 * own taxiways, unchanged.
 */
import type { AirfieldDesign, FrequencyDesign, RunwayDesign, RunwayEndDesign } from './design';
import { standRow } from './stands';
import type { Way } from './taxiGraph';
import { crossways, exits, lengthways } from './ways';

type Identity = Pick<
  AirfieldDesign,
  'icao' | 'name' | 'position' | 'axisHeading' | 'elevationFt' | 'metadata' | 'frequencies'
>;

/**
 * The runway ends come without `at`, since their positions follow from `lengthM`: the first end
 * lies at minus half of it, the second at plus half.
 */
interface RegionalPlan extends Identity {
  /** The end at which aircraft start ahead, and the opposite one. */
  runway: [Omit<RunwayEndDesign, 'at'>, Omit<RunwayEndDesign, 'at'>];
  lengthM: number;
  gates: number;
  airlines: string[];
  /** A second runway with its own way to the apron. */
  crossing?: { runway: RunwayDesign; taxiways: Way[] };
}

const TAXIWAY = 190;
/**
 * The lane's pavement reaches 115 m away from the runway, the same as `apronM` of the gate row.
 * Keep the two equal.
 */
const GATE_LANE = 330;
const GATE_SPACING = 44;
const LIGHT_LANE = 290;

/** An airport with one long runway, a terminal beside it, and light aircraft farther along. */
export function regionalAirfield(plan: RegionalPlan): AirfieldDesign {
  // `identity` keeps just the fields that pass into the design as they are.
  const { runway, lengthM, gates, airlines, crossing, ...identity } = plan;
  const half = lengthM / 2;
  // The extra 30 m at both ends is taken off again for the gate lane, so its length is exactly
  // `gates` spacings. Ten gates give 250, and a lane from -220 to 220 with ten stands.
  const terminalHalf = (gates * GATE_SPACING) / 2 + 30;
  // Starts 160 m past the terminal. With ten gates this is 410 to 710, and taxiway A must reach
  // that far for both ways named G to join it, so the runway needs at least 2 * (710 + 25) = 1470
  // m.
  const [lightStart, lightEnd] = [terminalHalf + 160, terminalHalf + 460];

  const rows = [
    standRow({
      lane: [
        [GATE_LANE, -terminalHalf + 30],
        [GATE_LANE, terminalHalf - 30],
      ],
      side: 'right',
      apronM: 115,
      depthM: 82,
      spacingM: GATE_SPACING,
      type: 'gate',
      size: 'C',
      aircraft: 'jets|turboprops',
      operation: 'airline',
      airlines,
      nameOf: (number) => `Gate ${number}`,
    }),
    ...(['left', 'right'] as const).map((side) =>
      standRow({
        lane: [
          [LIGHT_LANE, lightStart + 30],
          [LIGHT_LANE, lightEnd - 30],
        ],
        side,
        apronM: 52,
        depthM: 34,
        spacingM: 20,
        type: 'tie_down',
        size: 'A',
        aircraft: 'props|turboprops',
        operation: 'general_aviation',
        // The lane is 240 m long whatever the number of gates, so each side has 12 stands: 1 to 12
        // on the left, 21 to 32 on the right. More than 20 a side would repeat names.
        nameOf: (number) => `General Aviation ${side === 'left' ? number : number + 20}`,
      }),
    ),
  ];

  return {
    ...identity,
    kind: 'land',
    runways: [
      {
        ends: [
          { ...runway[0], at: [0, -half] },
          { ...runway[1], at: [0, half] },
        ],
        widthM: 45,
        surface: 'asphalt',
        marking: 3,
        isLit: true,
      },
      ...(crossing ? [crossing.runway] : []),
    ],
    taxiways: [
      lengthways('A', TAXIWAY, [-half + 25, half - 25]),
      ...exits(0, TAXIWAY, [
        ['A1', -half + 25, -half + 25],
        ['A2', -half * 0.45, -half * 0.45],
        ['A3', 0, 0],
        ['A4', half * 0.45, half * 0.45],
        ['A5', half - 25, half - 25],
      ]),
      ...[-terminalHalf, terminalHalf].map((ahead, index) =>
        crossways(index === 0 ? 'B' : 'C', ahead, [TAXIWAY, GATE_LANE]),
      ),
      lengthways('T', GATE_LANE, [-terminalHalf, terminalHalf], {
        kind: 'taxilane',
        pavement: [30, 115],
      }),
      ...[lightStart, lightEnd].map((ahead) =>
        crossways('G', ahead, [TAXIWAY, LIGHT_LANE], { size: 'B', pavement: [9, 9] }),
      ),
      lengthways('G', LIGHT_LANE, [lightStart, lightEnd], {
        kind: 'taxilane',
        size: 'B',
        pavement: [52, 52],
      }),
      ...(crossing?.taxiways ?? []),
    ],
    holdDistanceM: 90,
    stands: rows.flatMap(({ stands }) => stands),
    markings: rows.flatMap(({ markings }) => markings),
    aprons: rows.map(({ apron }) => apron),
    helipads: [{ name: 'H1', at: [LIGHT_LANE, lightEnd + 90], sizeM: 20 }],
    tower: [GATE_LANE + 90, -terminalHalf - 90],
    windsocks: [
      [-80, -half + 300],
      [-80, half - 300],
    ],
  };
}

/** The usual frequencies of an airport with one controller for the ground and one for the air. */
export function towerFrequencies(
  name: string,
  mhz: [atis: number, ground: number, tower: number, approach: number],
): FrequencyDesign[] {
  // All four are plain numbers, so only their order tells them apart.
  const [atis, ground, tower, approach] = mhz;
  return [
    { use: 'atis', mhz: atis, name: `${name} ATIS` },
    { use: 'ground', mhz: ground, name: `${name} GROUND` },
    { use: 'tower', mhz: tower, name: `${name} TOWER` },
    { use: 'approach', mhz: approach, name: `${name} APPROACH` },
  ];
}
