/*
 * Checks the chain from a time to what the map shows: the sun's position, the sky's colours, the
 * lights on globe, flat map and slopes, and the cities that glow at night. Sun positions are
 * compared loosely with known astronomy, while colours and directions are compared with values
 * worked out from the tables and formulas. Every case passes its own time or sun position, so none
 * depends on the present hour.
 */
import { expect, test } from 'vitest';
import { cityPlaceFeatures } from './cityPlaces';
import { nightFactor } from './nightFactor';
import { skyAt } from './skyColors';
import { globeLight, hillshadeLight, mapLight } from './sunLight';
import { sunPosition } from './sunPosition';

test('the sun stands where almanacs have it', () => {
  const london = { lat: 51.5, lng: 0 };
  const noon = sunPosition(Date.UTC(2026, 5, 21, 12, 2), london);
  // At the solstice the noon altitude is 90 - 51.5 + 23.44 = 61.94°; zero digits of precision
  // allow half a degree.
  expect(noon.altitude).toBeCloseTo(90 - 51.5 + 23.44, 0);
  expect(Math.abs(noon.azimuth - 180)).toBeLessThan(1);
  // On the day of equal night it rises in the east, at six by the sun.
  const equinoxMorning = sunPosition(Date.UTC(2026, 2, 20, 6, 7), london);
  expect(Math.abs(equinoxMorning.azimuth - 90)).toBeLessThan(1.5);
  expect(Math.abs(equinoxMorning.altitude)).toBeLessThan(1);
});

// The outer cases clamp to the end stops. At -4° the sky is halfway between #11193d and #2d4a7c.
test.each([
  ['below the lowest', -20, '#04060f'],
  ['between two', -4, '#1f325d'],
  ['above the highest', 70, '#88c6fc'],
])('the sky has the colour of a sun that stands %s of its steps', (_case, altitude, sky) => {
  expect(skyAt(altitude).sky).toBe(sky);
});

test.each([
  ['on the side that is seen from above Greenwich', { latitude: 0, lon: 0 }, undefined, 180],
  ['in the east', { latitude: 0, lon: 90 }, 90, 90],
  ['in the west', { latitude: 0, lon: -90 }, 270, 90],
  ['over the north pole', { latitude: 90, lon: 0 }, 180, 90],
])('the globe is lit from %s', (_case, subsolar, azimuth, polar) => {
  const { position } = globeLight(subsolar);
  // With a polar angle of 180° the light lies on the axis, where an azimuth has no meaning, so
  // that case leaves it out.
  if (azimuth !== undefined) expect(position[1]).toBeCloseTo(azimuth);
  expect(position[2]).toBeCloseTo(polar);
});

test('a low sun lights the slopes from its side, and the night leaves them as they are', () => {
  const evening = { altitude: 4, azimuth: 290.4 };
  // The polar angle counts from overhead: 90 - 4 = 86.
  expect(mapLight(evening, skyAt(4)).position).toEqual([1.5, 290.4, 86]);
  expect(hillshadeLight(evening, 315).direction).toBe(290);
  // At -7° the sun is below the -6° limit, so the previous 290 is kept and the azimuth of 10
  // ignored.
  expect(hillshadeLight({ altitude: -7, azimuth: 10 }, 290)).toEqual({
    direction: 290,
    highlight: '#ffffff',
  });
});

test('cities are lit where it is night', () => {
  // Night grows evenly from 0 at the horizon to 1 at -6°, and stays within those ends.
  expect([1, 0, -3, -6, -40].map(nightFactor)).toEqual([0, 0, 0.5, 1, 1]);
  const { features } = cityPlaceFeatures({ latitude: 0, lon: 0 });
  const lightNear = (longitude: number, latitude: number) =>
    features.find(({ geometry: { coordinates } }) => {
      const [x = 0, y = 0] = coordinates;
      return Math.hypot(x - longitude, y - latitude) < 0.3;
    })?.properties;
  expect(lightNear(139.69, 35.69)).toEqual({ t: 3, n: 1 }); // Tokyo
  expect(lightNear(-0.13, 51.51)).toBeUndefined(); // London
});
