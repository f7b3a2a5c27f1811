/*
 * Turns a table of two invented aircraft into the files that a simulator folder would hold for
 * them. For each design, aircraftFiles writes one text file from the properties and draws one icon
 * in the basic colour and one more for each livery. Nothing is written to disk here: the caller
 * gets pairs of relative path and content, text for the aircraft file and PNG bytes for the icons.
 */
import { type Colour, drawPicture, type Outline } from './picture';

interface AircraftDesign {
  folder: string;
  file: string;
  /** Properties of the aircraft file, without their common beginning. */
  properties: Record<string, string | number>;
  /** Seen from above, nose up, the right half only. */
  halves: Outline[];
  /**
   * Paint of the icon that lies beside the aircraft file; the liveries bring their own.
   */
  colour: Colour;
  /**
   * The keys become folder names under liveries, so they must be valid in a path.
   */
  liveries: Record<string, Colour>;
}

/**
 * A number at the end of a key ties entries together: the tank named by _tank_name/0 has its share
 * in _tank_rat/0. The two shares of each aircraft add up to 1.
 */
const AIRCRAFT: AircraftDesign[] = [
  {
    folder: 'Nordfly Tern 180',
    file: 'Tern_180',
    properties: {
      'acf/_name': 'Tern 180',
      'acf/_ICAO': 'C172',
      'acf/_descrip': 'Four-seat trainer and tourer',
      'acf/_manufacturer': 'Nordfly',
      'acf/_studio': 'Sample Studio',
      'acf/_author': 'Sample Studio',
      'acf/_version': '1.2.0',
      'acf/_tailnum': 'OY-TRN',
      'acf/_m_empty': 1680,
      'acf/_m_max': 2550,
      'acf/_m_fuel_max_tot': 318,
      'acf/_num_engn': 1,
      'acf/_num_prop': 1,
      'acf/_Vne_kts': 163,
      'acf/_Vno_kts': 129,
      'acf/_tank_name/0': 'Left wing',
      'acf/_tank_rat/0': 0.5,
      'acf/_tank_name/1': 'Right wing',
      'acf/_tank_rat/1': 0.5,
      'acf/_fixed_name/0': 'Front seats',
      'acf/_fixed_max/0': 400,
      'acf/_fixed_name/1': 'Rear seats',
      'acf/_fixed_max/1': 400,
      'acf/_fixed_name/2': 'Baggage',
      'acf/_fixed_max/2': 120,
      '_engn/0/_type': 'RCP_CRB',
    },
    halves: [
      [
        [0, 0.52],
        [0.07, 0.42],
        [0.08, 0.1],
        [0.03, -0.55],
        [0, -0.6],
      ],
      [
        [0, 0.25],
        [0.82, 0.2],
        [0.84, 0.06],
        [0, 0.02],
      ],
      [
        [0, -0.42],
        [0.27, -0.46],
        [0.27, -0.56],
        [0, -0.56],
      ],
    ],
    colour: [236, 240, 244],
    liveries: { Flying_Club: [240, 168, 60], Coast_Guard: [226, 74, 62] },
  },
  {
    folder: 'Nordfly Regent 90',
    file: 'Regent_90',
    properties: {
      'acf/_name': 'Regent 90',
      'acf/_ICAO': 'E190',
      'acf/_descrip': 'Regional airliner for 98 passengers',
      'acf/_manufacturer': 'Nordfly',
      'acf/_studio': 'Sample Studio',
      'acf/_author': 'Sample Studio',
      'acf/_version': '2.0.1',
      'acf/_tailnum': 'SE-RGN',
      'acf/_m_empty': 62_000,
      'acf/_m_max': 114_000,
      'acf/_m_fuel_max_tot': 28_600,
      'acf/_num_engn': 2,
      'acf/_num_prop': 0,
      'acf/_Vne_kts': 320,
      'acf/_Vno_kts': 300,
      'acf/_tank_name/0': 'Left wing',
      'acf/_tank_rat/0': 0.5,
      'acf/_tank_name/1': 'Right wing',
      'acf/_tank_rat/1': 0.5,
      'acf/_fixed_name/0': 'Forward cabin',
      'acf/_fixed_max/0': 11_000,
      'acf/_fixed_name/1': 'Aft cabin',
      'acf/_fixed_max/1': 11_000,
      'acf/_fixed_name/2': 'Cargo',
      'acf/_fixed_max/2': 6500,
      '_engn/0/_type': 'JET_2SPL',
    },
    halves: [
      [
        [0, 0.86],
        [0.05, 0.76],
        [0.07, 0.6],
        [0.07, -0.55],
        [0, -0.86],
      ],
      [
        [0, 0.22],
        [0.78, -0.22],
        [0.8, -0.32],
        [0.3, -0.16],
        [0, -0.16],
      ],
      [
        [0.23, 0.22],
        [0.33, 0.22],
        [0.33, -0.02],
        [0.23, -0.02],
      ],
      [
        [0, -0.6],
        [0.3, -0.78],
        [0.3, -0.85],
        [0, -0.76],
      ],
    ],
    colour: [238, 242, 248],
    liveries: { Havnstad_Air: [74, 168, 226], Nordlys: [122, 206, 160] },
  },
];

/** Every file of every aircraft by its path in the X-Plane folder. */
export function aircraftFiles(): [path: string, content: string | Buffer][] {
  return AIRCRAFT.flatMap(({ folder, file, properties, halves, colour, liveries }) => {
    const root = `Aircraft/Sample Studio/${folder}`;
    // The halves are drawn as they are and once more mirrored. Fuselage, wing and tail begin and
    // end at right = 0, so their two sides meet without a gap, while the engine of the Regent lies
    // away from the middle and so appears twice.
    const picture = (paint: Colour) => drawPicture([...halves, ...halves.map(mirrored)], paint);
    return [
      [`${root}/${file}.acf`, aircraftFile(properties)],
      [`${root}/${file}_icon11.png`, picture(colour)],
      ...Object.entries(liveries).map(([name, paint]): [string, Buffer] => [
        `${root}/liveries/${name}/${file}_icon11.png`,
        picture(paint),
      ]),
    ];
  });
}

function aircraftFile(properties: AircraftDesign['properties']): string {
  // A row is the letter P, the key and the value, such as "P acf/_m_empty 1680". Rows keep the
  // order in which the properties are written above.
  const rows = Object.entries(properties).map(([key, value]) => `P ${key} ${value}`);
  // The empty string at the end gives the last line its line break.
  return ['I', '1200 version', 'ACF', '', 'PROPERTIES_BEGIN', ...rows, 'PROPERTIES_END', ''].join(
    '\n',
  );
}

/**
 * Changes the sign of the first coordinate only: [0.82, 0.2] becomes [-0.82, 0.2]. This also
 * reverses the direction of the outline, which does not matter because drawPicture fills between
 * pairs of crossings.
 */
const mirrored = (half: Outline): Outline => half.map(([right, up]) => [-right, up]);
