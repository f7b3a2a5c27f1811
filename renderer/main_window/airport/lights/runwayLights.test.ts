import type { AirportRunway } from '@common/airports/airportData';
import { describe, expect, it } from 'vitest';
import { parseAirport } from '../model/airportParser';
import type { AirfieldLight } from './airfieldLight';
import { approachLights } from './approachLights';
import { runwayApproachLights, runwayLights } from './runwayLights';

const METRE = 1 / 111_194.93;

interface RunwayRow {
  lengthM: number;
  width?: number;
  /** Centre-line and edge lights, as codes. */
  lit?: string;
  displacedM?: number;
  /** Approach lights, touchdown zone lights and REIL of both ends. */
  ends?: string;
}

/** Due east along the equator, from the meridian on. */
function runway({
  lengthM,
  width = 45,
  lit = '0 0',
  displacedM = 0,
  ends = '0 0 0',
}: RunwayRow): AirportRunway {
  const row = [
    `100 ${width} 1 0 0.25 ${lit} 0`,
    `09 0 0 ${displacedM} 0 3 ${ends}`,
    `27 0 ${lengthM * METRE} 0 0 3 ${ends}`,
  ].join(' ');
  const [parsed] = parseAirport(row).data.runways;
  if (!parsed) throw new Error(`No runway in ${row}`);
  return parsed;
}

const eastM = ({ position: [longitude] }: AirfieldLight) => longitude / METRE;
const northM = ({ position: [, latitude] }: AirfieldLight) => latitude / METRE;

/** How many lights of each kind and colour there are. */
const count = (lights: readonly AirfieldLight[]) =>
  Object.fromEntries(
    [...Map.groupBy(lights, ({ type, color }) => `${color} ${type}`)].map(([look, { length }]) => [
      look,
      length,
    ]),
  );

describe('approach lights', () => {
  it.each([
    // Five lights every 30 m, five crossbars, five that lead in; ALSF-II has ten red pairs beside them.
    ['ALSF-I', 1, 151, 16, 730],
    ['ALSF-II', 2, 151, 36, 730],
    // One light every 30 m, and crossbars that grow with the distance.
    ['Calvert', 3, 82, 3, 900],
    ['Calvert II', 4, 103, 3, 900],
    // Three lights every 60 m; the R in a name stands for the lights that lead in.
    ['SSALR', 5, 23, 12, 730],
    ['SSALF', 6, 18, 12, 420],
    ['SALS', 7, 18, 12, 420],
    ['MALSR', 8, 44, 0, 730],
    ['MALSF', 9, 39, 0, 420],
    ['MALS', 10, 39, 0, 420],
    ['ODALS', 11, 7, 0, 450],
    ['RAIL', 12, 5, 0, 730],
    ['one without a name', 13, 4, 1, 300],
  ])('%s', (_name, code, white, red, lengthM) => {
    const lights = approachLights(code, [0, 0], 270);
    const colors = Map.groupBy(lights, ({ color }) => color);
    expect([colors.get('white')?.length ?? 0, colors.get('red')?.length ?? 0]).toEqual([
      white,
      red,
    ]);
    // All of them lie before the threshold.
    const distances = lights.map((light) => -eastM(light));
    expect(Math.max(...distances)).toBeCloseTo(lengthM, 0);
    expect(Math.min(...distances)).toBeGreaterThan(-0.01);
  });

  it('flash from the farthest bar to the nearest', () => {
    const leadIn = approachLights(5, [0, 0], 270).slice(-5);
    expect(leadIn.map(({ flashBar }) => flashBar)).toEqual([13, 15, 18, 20, 23]);
    const calvert = approachLights(3, [0, 0], 270).map(({ flashBar }) => flashBar);
    expect([Math.min(...calvert), Math.max(...calvert)]).toEqual([0, 29]);
  });

  it('are none where the runway end has none', () => {
    expect(approachLights(0, [0, 0], 270)).toEqual([]);
  });
});

describe('runway lights', () => {
  it('counts them all', () => {
    const lights = runwayLights(runway({ lengthM: 3005, lit: '1 2', ends: '12 1 1' }));
    expect(count(lights)).toEqual({
      // Every 60 m on both sides, 51 times; amber for the last 600 m towards both ends.
      'amber edge': 40,
      'white edge': 62,
      'green threshold': 32,
      'red end': 16,
      // Every 15 m from 30 m on.
      'red centerline': 36,
      'amber centerline': 80,
      'white centerline': 81,
      'white tdz': 2 * 30 * 6,
      'white reil': 4,
      'white approach': 10,
    });
  });

  it('marks the thresholds of a grass strip alone', () => {
    expect(count(runwayLights(runway({ lengthM: 500, width: 30 })))).toEqual({
      'green threshold': 22,
      'red end': 11,
    });
  });

  it('warns all along a short runway, and lets both touchdown zones have half of it', () => {
    const lights = runwayLights(runway({ lengthM: 800, lit: '1 0', ends: '0 1 0' }));
    expect(lights.filter(({ type, color }) => type === 'centerline' && color === 'white')).toEqual(
      [],
    );
    expect(count(lights)['white tdz']).toBe(2 * 13 * 6);
  });

  it('begins at a displaced threshold, where the runway itself does not', () => {
    const displaced = runway({ lengthM: 3000, lit: '0 2', displacedM: 300, ends: '11 1 1' });
    const westmost = Map.groupBy(runwayLights(displaced), ({ type }) => type);
    const startM = (type: string) => Math.min(...(westmost.get(type) ?? []).map(eastM));
    expect(
      ['edge', 'end', 'threshold', 'reil', 'tdz'].map((type) => Math.abs(Math.round(startM(type)))),
    ).toEqual([0, 0, 300, 300, 330]);
    const [nearest] = runwayApproachLights(displaced, 0);
    expect(nearest && eastM(nearest)).toBeCloseTo(300 - 90, 0);
  });

  it('has its rows across the runway', () => {
    const lights = runwayLights(runway({ lengthM: 3000, lit: '0 2', ends: '0 0 1' }));
    const across = (type: string) => {
      const offsets = lights.filter((light) => light.type === type).map(northM);
      return [Math.min(...offsets), Math.max(...offsets)].map((offset) =>
        Number(offset.toFixed(1)),
      );
    };
    expect(across('threshold')).toEqual([-22.5, 22.5]);
    expect(across('edge')).toEqual([-22.5, 22.5]);
    expect(across('reil')).toEqual([-34.5, 34.5]);
  });
});
