/*
 * Runs validateAnalyticsEvent and the bucket functions against the real event table, so a change
 * to the schema can break these cases. One valid flight_rejected record is the base: the first
 * test adds to it, and the table of bad input spoils one property at a time and expects null.
 */
import { expect, test } from 'vitest';
import { durationBucket, scaleBucket, windowWidthBucket } from './buckets';
import { validateAnalyticsEvent } from './validateEvent';

/**
 * Has every required property and omits the optional airport, so a spoiled copy is dropped for the
 * spoiled property alone.
 */
const REJECTION = {
  error_code: 'missing_ramp',
  start_type: 'ramp',
  airport_source: 'custom',
  airport_packs: 2,
  pack_match: 'same',
};

test('an event leaves with exactly the properties of the schema', () => {
  expect(
    validateAnalyticsEvent('flight_rejected', {
      ...REJECTION,
      airport: ' eddm ',
      path: '/home/me',
    }),
  ).toEqual({ event: 'flight_rejected', properties: { ...REJECTION, airport: 'EDDM' } });
  // An empty code counts as absent, and an absent optional property is sent as null, not omitted.
  expect(validateAnalyticsEvent('flight_rejected', { ...REJECTION, airport: '' })?.properties) //
    .toEqual({ ...REJECTION, airport: null });
  // The event has no properties to look up, so whatever is passed in their place is ignored.
  expect(validateAnalyticsEvent('frequency_tuned', 'no record')?.properties).toEqual({});
});

test.each([
  ['a missing property', 'flight_rejected', { ...REJECTION, pack_match: undefined }],
  ['a value off its list', 'flight_rejected', { ...REJECTION, start_type: 'water' }],
  ['a count beyond the cap', 'flight_rejected', { ...REJECTION, airport_packs: 1001 }],
  ['a fraction for a count', 'flight_rejected', { ...REJECTION, airport_packs: 1.5 }],
  ['a number for a yes or no', 'beta_toggled', { enabled: 1 }],
  ['a code of one letter', 'airport_selected', { airport: 'K' }],
  ['free text for a code', 'airport_selected', { airport: 'my home' }],
  ['an empty text for a code that must be there', 'airport_selected', { airport: '' }],
  ['an event that nobody knows', 'app_started', {}],
  ['a name that every object has', 'toString', {}],
  ['no name at all', null, {}],
])('drops an event with %s', (_reason, name, properties) => {
  expect(validateAnalyticsEvent(name, properties)).toBeNull();
});

// The values sit on both sides of a bound, which belongs to the range above it.
test('durations and sizes go into ranges', () => {
  expect([1999, 2000, 59_999, 60_000].map(durationBucket)) //
    .toEqual(['under_2s', '2_5s', '30_60s', 'over_60s']);
  expect([1279, 1280, 2559, 2560].map(windowWidthBucket)) //
    .toEqual(['under_1280', '1280_1599', '1920_2559', '2560_plus']);
  expect([1, 1.2499, 1.33, 2].map(scaleBucket)).toEqual(['1', '1.25', 'other', '2']);
});
