/*
 * Tries doublesBack on ways along the 50th parallel, each given only by its longitudes, where one
 * degree is some 39 miles.
 */
import { expect, test } from 'vitest';
import { doublesBack } from './routeTurns';

// Back by 0.2 degrees is under 8 miles, too short a leg to count as a turn.
test.each([
  { way: 'straight on', places: [0, 2, 4], is: false },
  { way: 'past a fix and back to it', places: [0, 4, 3], is: true },
  { way: 'back from a fix that stands there twice', places: [0, 4, 4, 3], is: true },
  { way: 'back by a few miles', places: [0, 4, 3.8], is: false },
  { way: 'across the date line', places: [178, 180, -178], is: false },
])('a way that leads $way', ({ places, is }) => {
  expect(doublesBack(places.map((longitude) => ({ latitude: 50, longitude })))).toBe(is);
});
