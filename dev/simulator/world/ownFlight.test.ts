/*
 * Plans flights against the sample installation and checks what comes of them. Each aircraft of
 * the fleet flies its whole round, second by second, while the other tests look only at the plan
 * or at the problem code.
 */
import { alongCrossTrack } from '@common/geo/localFrame';
import { expect, test } from 'vitest';
import { FLEET } from './fleet';
import { isOnGround } from './motion';
import { createOwnFlight } from './ownFlight';
import { planFlight } from './plannedFlight';

/**
 * The sample compares just the file name at the end, so the folders can be anything.
 */
const path = (file: string) => `Aircraft/Sample Studio/Any/${file}`;

test.each(FLEET)('$name takes off, flies around and lands on its runway', ({ file }) => {
  const planned = planFlight({
    aircraft: { path: path(file) },
    runway_start: { airport_id: 'EKZH', runway: '22L' },
  });
  if (typeof planned === 'string') throw new Error(planned);
  const flight = createOwnFlight();
  flight.start(planned);

  const height = () => flight.now().motion.altitudeM - planned.start.groundM;
  // Each pass is one second of flight, which the flight itself divides into steps of 0.05 s. Every
  // call has an hour of its own before it gives up.
  const passUntil = (holds: () => boolean) => {
    for (let seconds = 0; !holds(); seconds++) {
      if (seconds > 3600) throw new Error('It never came to that');
      flight.advance(1);
    }
  };
  // The climb has to come first, since the aircraft is already below 10 m before its take-off.
  // Even the small tour reaches 800 m: its highest corner is at 0.35 × 9000 ft, about 960 m.
  passUntil(() => height() > 800);
  passUntil(() => height() < 10);
  // On the glide path at 132 kt the descent is about 3.6 m/s, so this leaves only little room.
  expect(flight.now().motion.verticalSpeedMs).toBeGreaterThan(-4);
  passUntil(() => isOnGround(flight.now().motion));
  passUntil(() => flight.now().motion.speedMs === 0);

  const { position, headingDeg } = planned.start;
  const stop = alongCrossTrack(flight.now().motion.position, position, headingDeg);
  // Measured from the place of the take-off, along the runway.
  expect(stop.alongTrackNm).toBeGreaterThan(0.1);
  expect(stop.alongTrackNm).toBeLessThan(1.5);
  expect(Math.abs(stop.crossTrackNm)).toBeLessThan(0.01);
});

// X-Plane names a helipad in the field for runways. The empty object stands for any leg, but there
// must be exactly one.
test('a flight from a helipad or a ship waits there', () => {
  const aircraft = { path: path('Tern_180.acf') };
  const boat_location = { latitude: 55, longitude: 11 };
  const planned = [
    { aircraft, runway_start: { airport_id: 'EKZH', runway: 'H1' } },
    { aircraft, boat_start: { boat_name: 'frigate', boat_location } as const },
  ].map((flight) => planFlight(flight));
  expect(planned).toMatchObject([
    { start: { speedMs: 0 }, legs: [{}] },
    { start: { speedMs: 0, position: boat_location }, legs: [{}] },
  ]);
});

test('a flight can not start from what does not exist', () => {
  const aircraft = { path: path('Tern_180.acf') };
  const problems = [
    { aircraft: { path: path('Other.acf') } },
    { aircraft, ramp_start: { airport_id: 'EDDB', ramp: 'A1' } },
    { aircraft, ramp_start: { airport_id: 'EKZH', ramp: 'Gate Z9' } },
    { aircraft, runway_start: { airport_id: 'EKZH', runway: '09' } },
  ].map((flight) => planFlight(flight));
  expect(problems).toEqual([
    'missing_aircraft',
    'missing_airport',
    'missing_ramp',
    'missing_runway',
  ]);
});
