/*
 * Gathers the invented airports of the sample scenery as AirfieldDesign values, built once when
 * the module loads. regionalAirfield and clubAirfield work out a layout from a short plan, while
 * the seaplane base and the heliport are written out on top of emptyField. Points are in metres
 * right and ahead of the airport's origin, with ahead turned to axisHeading; placeOnEarth makes
 * coordinates of them when aptDatFile writes the rows. In the plans here the first runway name
 * belongs to the direction of axisHeading, such as '07' at 74.5 degrees.
 */
import { clubAirfield } from './clubAirfield';
import type { AirfieldDesign } from './design';
import { havnstad } from './havnstad';
import { regionalAirfield, towerFrequencies } from './regionalAirfield';
import { taxiway } from './ways';

/**
 * Metadata that airports of one country share. It is spread first, then the city and codes are
 * added; metadataRows writes each key as it stands, so a key's spelling here is its spelling in
 * the file.
 */
const denmark = { country: 'DNK Denmark', region_code: 'EK', transition_alt: 5000 };
/**
 * The transition altitude is in feet, as in the other two, but far higher here: 18000 against
 * 5000.
 */
const maine = { country: 'USA United States', region_code: 'K6', transition_alt: 18000 };
const sweden = { country: 'SWE Sweden', region_code: 'ES', transition_alt: 5000 };

/**
 * Gives the required lists and values to fields that have next to nothing. Spread it before a
 * design's own runways or helipads, or its empty lists would replace them. The spread copies
 * references, so the designs share these arrays and none of them may be changed in place.
 */
const emptyField = {
  taxiways: [],
  holdDistanceM: 0,
  stands: [],
  aprons: [],
  markings: [],
  runways: [],
  helipads: [],
  tower: null,
  windsocks: [],
};

/**
 * The crossing runway is laid out by hand in the same plane. From [-1050, -1300] to [700, -560] it
 * is 1900 m long and points about 67 degrees right of the axis; with the axis at 8.2 that makes 75
 * degrees, hence '07'. Taxiway B ends at [677, -569.7], on that runway's centre line and 25 m
 * before its '25' end, so the two have to be moved together.
 */
const norrvik = regionalAirfield({
  icao: 'ESZN',
  name: 'Norrvik Airport',
  position: { latitude: 59.9, longitude: 16.35 },
  axisHeading: 8.2,
  elevationFt: 131,
  metadata: { ...sweden, city: 'Norrvik', iata_code: 'NVZ', icao_code: 'ESZN' },
  runway: [
    {
      name: '36',
      overrunM: 60,
      approachLights: 2,
      ils: { ident: 'INV', frequencyMhz: 109.9, category: 'II' },
    },
    {
      name: '18',
      overrunM: 60,
      approachLights: 5,
      ils: { ident: 'INS', frequencyMhz: 111.1, category: 'I' },
    },
  ],
  lengthM: 3000,
  gates: 16,
  airlines: ['sas', 'nax', 'fin', 'dlh'],
  crossing: {
    runway: {
      ends: [
        { name: '07', at: [-1050, -1300] },
        { name: '25', at: [700, -560], approachLights: 11 },
      ],
      widthM: 40,
      surface: 'asphalt',
      marking: 2,
      isLit: true,
    },
    taxiways: [
      taxiway('B', [
        [330, -382],
        [560, -382],
        [677, -569.7],
      ]),
    ],
  },
  frequencies: towerFrequencies('NORRVIK', [122.455, 121.63, 118.205, 120.505]),
});

/**
 * Kept as a plan, not as a finished design, because it is built twice: as it is for the global
 * scenery, and with another name, more gates and more airlines for the custom pack. Both keep the
 * same ICAO code and position. With satisfies, literals such as category 'I' keep their narrow
 * types, which a plain object would widen to string.
 */
const vindebyPlan = {
  icao: 'EKZV',
  name: 'Vindeby Airport',
  position: { latitude: 55.14, longitude: 10.48 },
  axisHeading: 74.5,
  elevationFt: 56,
  metadata: { ...denmark, city: 'Vindeby', iata_code: 'VBZ', icao_code: 'EKZV' },
  runway: [
    {
      name: '07',
      approachLights: 5,
      ils: { ident: 'IVB', frequencyMhz: 110.75, category: 'I' },
    },
    { name: '25', approachLights: 10 },
  ],
  lengthM: 2100,
  gates: 6,
  airlines: ['sas'],
  frequencies: towerFrequencies('VINDEBY', [120.405, 121.805, 119.03, 127.205]),
} satisfies Parameters<typeof regionalAirfield>[0];

/**
 * A list of one, as a design holds a list of frequencies. The const assertion keeps use as the
 * literal 'unicom', a key of FrequencyRow; it stands on the object alone, so the array stays
 * mutable as AirfieldDesign asks.
 */
const unicom = (mhz: number, name: string) => [{ use: 'unicom', mhz, name } as const];

/** The airports of the simulator's own scenery. */
export const globalAirfields: AirfieldDesign[] = [
  havnstad,
  norrvik,
  regionalAirfield(vindebyPlan),
  regionalAirfield({
    icao: 'ESZL',
    name: 'Lindeborg Airport',
    position: { latitude: 56.72, longitude: 14.78 },
    axisHeading: 17.4,
    elevationFt: 610,
    metadata: { ...sweden, city: 'Lindeborg', iata_code: 'LBZ', icao_code: 'ESZL' },
    runway: [
      {
        name: '01',
        approachLights: 5,
        ils: { ident: 'ILB', frequencyMhz: 110.1, category: 'I' },
      },
      { name: '19', displacedM: 150, approachLights: 10 },
    ],
    lengthM: 2400,
    gates: 8,
    airlines: ['sas', 'nax'],
    frequencies: towerFrequencies('LINDEBORG', [126.655, 121.955, 122.93, 128.455]),
  }),
  regionalAirfield({
    icao: 'ESZR',
    name: 'Ravnsö Airport',
    position: { latitude: 57.28, longitude: 18.42 },
    axisHeading: 34.8,
    elevationFt: 148,
    metadata: { ...sweden, city: 'Ravnsö', iata_code: 'RVZ', icao_code: 'ESZR' },
    runway: [
      { name: '03', approachLights: 10 },
      {
        name: '21',
        approachLights: 5,
        ils: { ident: 'IRV', frequencyMhz: 108.5, category: 'I' },
      },
    ],
    lengthM: 1900,
    gates: 5,
    airlines: ['sas'],
    frequencies: towerFrequencies('RAVNSÖ', [125.23, 121.98, 118.655, 131.33]),
  }),
  clubAirfield({
    icao: 'EKZK',
    name: 'Klitmark',
    position: { latitude: 56.95, longitude: 8.66 },
    axisHeading: 96,
    elevationFt: 33,
    metadata: { ...denmark, city: 'Klitmark' },
    runway: ['09', '27'],
    lengthM: 1100,
    surface: 'asphalt',
    frequencies: unicom(120.855, 'KLITMARK RADIO'),
  }),
  clubAirfield({
    icao: 'ESZA',
    name: 'Almby Flygklubb',
    position: { latitude: 58.47, longitude: 14.15 },
    axisHeading: 131,
    elevationFt: 375,
    metadata: { ...sweden, city: 'Almby' },
    runway: ['13', '31'],
    lengthM: 950,
    surface: 'asphalt',
    frequencies: unicom(123.405, 'ALMBY RADIO'),
  }),
  clubAirfield({
    icao: 'EKZS',
    name: 'Solvig',
    position: { latitude: 55.63, longitude: 11.74 },
    axisHeading: 52,
    elevationFt: 82,
    metadata: { ...denmark, city: 'Solvig' },
    runway: ['05', '23'],
    lengthM: 780,
    surface: 'grass',
    frequencies: unicom(119.705, 'SOLVIG RADIO'),
  }),
  {
    ...emptyField,
    icao: 'EKZW',
    name: 'Havnstad Søflyvehavn',
    kind: 'seaplane',
    position: { latitude: 56.6, longitude: 9.06 },
    axisHeading: 20,
    elevationFt: 0,
    metadata: { ...denmark, city: 'Havnstad' },
    runways: [
      {
        ends: [
          { name: '02', at: [0, -600] },
          { name: '20', at: [0, 600] },
        ],
        widthM: 60,
        surface: 'water',
        marking: 0,
        isLit: false,
      },
    ],
    frequencies: unicom(130.455, 'HAVNSTAD WATER'),
  },
  {
    ...emptyField,
    icao: 'EKZP',
    name: 'Havnstad Hospital',
    kind: 'heliport',
    position: { latitude: 56.42, longitude: 9.41 },
    axisHeading: 0,
    elevationFt: 121,
    metadata: { ...denmark, city: 'Havnstad' },
    helipads: [
      { name: 'H1', at: [-18, 0], sizeM: 22 },
      { name: 'H2', at: [18, 0], sizeM: 22 },
    ],
    frequencies: [],
  },
  // Across the ocean, where the FAA publishes charts.
  regionalAirfield({
    icao: 'KZHH',
    name: 'Halden Harbor Regional',
    position: { latitude: 44.42, longitude: -69.62 },
    axisHeading: 151.5,
    elevationFt: 212,
    metadata: { ...maine, city: 'Halden Harbor', state: 'Maine', icao_code: 'KZHH' },
    runway: [
      {
        name: '16',
        approachLights: 5,
        ils: { ident: 'IHH', frequencyMhz: 110.5, category: 'I' },
      },
      { name: '34', approachLights: 10 },
    ],
    lengthM: 2200,
    gates: 5,
    airlines: ['dal', 'jbu'],
    frequencies: towerFrequencies('HALDEN', [125.575, 121.7, 119.75, 128.35]),
  }),
];

/** The pack of a pilot who wanted a larger terminal. */
export const customVindeby = regionalAirfield({
  ...vindebyPlan,
  name: 'Vindeby Airport (extended)',
  gates: 10,
  airlines: ['sas', 'nax', 'klm'],
});
