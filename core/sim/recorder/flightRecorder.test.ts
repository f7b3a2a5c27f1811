import { expect, test } from 'vitest';
import { FLEET, regent90, tern180 } from '../../../dev/simulator/world/fleet';
import {
  descend,
  type FlightLeg,
  land,
  takeOff,
  touchDown,
  tour,
  wait,
} from '../../../dev/simulator/world/flightProgram';
import { gateToGate } from '../../../dev/simulator/world/gateToGate';
import { runwayPlace, sampleAirfield } from '../../../dev/simulator/world/places';
import { type PlannedFlight, planFlight } from '../../../dev/simulator/world/plannedFlight';
import { RECORDER_DATAREFS } from './recorderDatarefs';
import { createRecorderInFlight } from './testRecorder';

const HAVNSTAD = { icao: 'EKZH', name: 'Havnstad International' };
const RUNWAY = '22L';

const runway = runwayPlace(sampleAirfield('EKZH'), RUNWAY);
if (!runway) throw new Error(`EKZH has no ${RUNWAY}`);

/** Flies small circles, so that the tests are quick. */
const trainer = { ...tern180, cruiseKt: 80, tourScale: 0.2 };
const AROUND = [takeOff(runway, trainer), ...tour(runway, trainer)];
const CIRCUIT = [...AROUND, ...land(runway, trainer)];

/** Begins at the runway, or on its final approach. */
function fromRunway(legs: FlightLeg[], type = trainer, finalNm?: number): PlannedFlight {
  const planned = planFlight({
    aircraft: { path: `Aircraft/Any/${type.file}` },
    runway_start: {
      airport_id: 'EKZH',
      runway: RUNWAY,
      ...(finalNm && { final_distance_in_nautical_miles: finalNm }),
    },
  });
  if (typeof planned === 'string') throw new Error(planned);
  return { ...planned, legs: [...legs, wait()] };
}

test('a flight from gate to gate is told as it was flown, a bounce included', () => {
  const sim = createRecorderInFlight();
  const touchdown = { sinkFpm: 280, bounces: true };
  sim.load(gateToGate({ type: regent90, stand: 'Cargo 12', runway: '04R', touchdown }));
  sim.flyToEnd();

  const [flight, ...others] = sim.flights();
  expect(others).toEqual([]);
  expect(flight).toMatchObject({
    status: 'complete',
    departure: HAVNSTAD,
    arrival: HAVNSTAD,
    landingCount: 1,
    landing: { rating: 'acceptable', bounces: 1, runway: { icao: 'EKZH', runway: '04R' } },
  });
  // The engines are off for the 90 s that the aircraft stands until the flight counts as ended.
  const burnt = (regent90.burnKgPerHour * ((flight?.blockTimeSec ?? 0) - 90)) / 3600;
  expect((flight?.fuelStartKg ?? 0) - (flight?.fuelEndKg ?? 0)).toBeCloseTo(burnt, -1);
  const phases = sim.phases();
  expect(phases.slice(0, 4)).toEqual(['taxi-out', 'takeoff', 'climb', 'cruise']);
  expect(phases.slice(-5)).toEqual(['descent', 'approach', 'landed', 'taxi-in', 'parked']);

  const points = sim.events.flatMap((event) => (event.type === 'track' ? event.points : []));
  expect(points).toHaveLength(flight?.pointCount ?? 0);
  expect(flight?.preview).toEqual(
    points.filter((_point, index) => index % 30 === 0).map(([, ...place]) => place.slice(0, 2)),
  );
});

test.each(FLEET)('the touchdown rate of $name is what was flown', (type) => {
  const flown = [60, 150, 240, 360, 480, 640];
  const measured = flown.map((sinkFpm, index) => {
    const sim = createRecorderInFlight();
    // Touchdowns fall anywhere between two of the simulator's messages.
    sim.load(fromRunway([...land(runway, type, { sinkFpm })], type, 3 + index / 100));
    sim.flyToEnd();
    return -(sim.flights()[0]?.landing?.touchdownRateFpm ?? Number.NaN);
  });
  const errors = measured.map((rate, index) => Math.abs(rate - (flown[index] ?? 0)));
  expect(Math.max(...errors), `measured ${measured}`).toBeLessThanOrEqual(10);
});

test('a go-around is no landing, and a touch-and-go is one of two', () => {
  const goAround = createRecorderInFlight();
  goAround.load(fromRunway([...AROUND, descend(runway, trainer, 60), ...CIRCUIT]));
  goAround.flyToEnd();
  expect(goAround.flights()).toMatchObject([{ status: 'complete', landingCount: 1 }]);

  const touchAndGo = createRecorderInFlight();
  const touch = [descend(runway, trainer), ...touchDown(runway, trainer, { sinkFpm: 300 })];
  touchAndGo.load(fromRunway([...AROUND, ...touch, ...CIRCUIT]));
  touchAndGo.flyToEnd();
  expect(touchAndGo.flights()).toMatchObject([{ status: 'complete', landingCount: 2 }]);
  const ratings = touchAndGo.events.flatMap((event) =>
    event.type === 'landing' ? [event.report.rating] : [],
  );
  expect(ratings).toEqual(['acceptable', 'great']);
});

/** One moment of a flight that no program of the simulator flies. */
const moment = (seconds: number, heightM: number, eastM = 0, speedMs = 0) => ({
  [RECORDER_DATAREFS.flightTime]: seconds,
  [RECORDER_DATAREFS.latitude]: runway.position.latitude,
  [RECORDER_DATAREFS.longitude]: runway.position.longitude + eastM / 61_800,
  [RECORDER_DATAREFS.elevation]: runway.elevationM + heightM,
  [RECORDER_DATAREFS.agl]: heightM,
  [RECORDER_DATAREFS.groundspeed]: speedMs,
  [RECORDER_DATAREFS.heading]: 90,
  [RECORDER_DATAREFS.onGroundAny]: Number(heightM === 0),
  [RECORDER_DATAREFS.onGroundAll]: Number(heightM === 0),
});

test('a helicopter departs from where it lifts off, and lands where it sets down', () => {
  const sim = createRecorderInFlight();
  const heightAt = (seconds: number) => {
    if (seconds < 30) return 0;
    return Math.max(0, Math.min(100, (seconds - 30) * 2, (400 - seconds) * 0.8));
  };
  for (let tick = 0; tick < 6000; tick++) {
    const seconds = tick / 10;
    const speedMs = seconds > 90 && seconds < 270 ? 10 : 0;
    sim.pass(0.1);
    sim.send(
      moment(seconds, heightAt(seconds), 10 * Math.min(180, Math.max(0, seconds - 90)), speedMs),
    );
  }
  expect(sim.flights()).toMatchObject([
    {
      status: 'complete',
      departure: HAVNSTAD,
      arrival: HAVNSTAD,
      landingCount: 1,
      landing: { touchdownRateFpm: expect.closeTo(-157, -1), runway: null },
    },
  ]);
  expect(sim.flights()[0]?.airTimeSec).toBeCloseTo(369, -1);
});

test('a pause takes no air time', () => {
  const [flown, paused] = [0, 1000].map((seconds) => {
    const sim = createRecorderInFlight();
    sim.load(fromRunway(CIRCUIT));
    sim.fly(300);
    const { flight: soFar } = sim.recorder.liveState();
    expect(soFar?.blockTimeSec).toBeGreaterThan(soFar?.airTimeSec ?? 0);
    expect(soFar?.airTimeSec).toBeGreaterThan(200);
    sim.pause(seconds);
    sim.flyToEnd();
    return sim.flights()[0];
  });
  expect(paused?.airTimeSec).toBe(flown?.airTimeSec);
  expect(paused?.blockTimeSec).toBe((flown?.blockTimeSec ?? 0) + 1000);
  expect(paused?.pointCount).toBe(flown?.pointCount);
});

test('a flight that is loaded near the last one is another, unless it is much the same', () => {
  const sim = createRecorderInFlight();
  sim.load(fromRunway(CIRCUIT));
  sim.fly(15);
  sim.load(fromRunway(CIRCUIT));
  sim.fly(120);
  expect(sim.flights()).toMatchObject([{ status: 'active' }]);

  // Out of the climb, back to the ground: no landing.
  sim.load(fromRunway(CIRCUIT));
  sim.fly(15);
  sim.load(gateToGate({ type: regent90, stand: 'Gate A1', runway: RUNWAY }));
  sim.fly(60);
  const [first, second, third] = sim.flights();
  expect([first, second]).toMatchObject(
    Array(2).fill({ status: 'complete', departure: HAVNSTAD, landingCount: 0 }),
  );
  expect(first?.arrival).toBeNull();
  expect(second?.fuelEndKg).toBeCloseTo(trainer.fuelKg, 0);
  expect(third).toMatchObject({ status: 'active', departure: HAVNSTAD });
  expect(third?.fuelStartKg).toBeGreaterThan(0.99 * regent90.fuelKg);
});

test.each<[string, (sim: ReturnType<typeof createRecorderInFlight>) => void, object[]]>([
  [
    'another flight is loaded',
    (sim) => {
      sim.load(gateToGate({ type: regent90, stand: 'Gate A1', runway: RUNWAY }));
      sim.fly(60);
    },
    [
      { status: 'complete', landingCount: 1, arrival: HAVNSTAD },
      { status: 'active', landingCount: 0 },
    ],
  ],
  [
    'the same flight is loaded again',
    (sim) => {
      sim.load(fromRunway(CIRCUIT));
      sim.fly(60);
    },
    [{ status: 'active', landingCount: 1 }],
  ],
  ['the program ends', (sim) => sim.recorder.stop(), [{ status: 'aborted', landingCount: 1 }]],
])('a landing counts when %s a second after it', (_what, end, flights) => {
  const sim = createRecorderInFlight();
  sim.load(fromRunway(land(runway, trainer), trainer, 1));
  sim.fly(600, () => sim.recorder.liveState().phase === 'landed');
  expect(sim.flights()).toMatchObject([{ landingCount: 0 }]);
  end(sim);
  expect(sim.flights()).toMatchObject(flights);
  expect(sim.events.filter(({ type }) => type === 'landing')).toHaveLength(1);
});

test('a flight ends where it was when the next is far away', () => {
  const sim = createRecorderInFlight();

  sim.load(fromRunway(CIRCUIT));
  sim.fly(60);
  const away = planFlight({
    aircraft: { path: `Aircraft/Any/${trainer.file}` },
    ramp_start: { airport_id: 'ESZL', ramp: sampleAirfield('ESZL').stands[0]?.name ?? '' },
  });
  if (typeof away === 'string') throw new Error(away);
  sim.load(away);
  sim.fly(600);
  expect(sim.flights()).toMatchObject([{ status: 'complete', departure: HAVNSTAD, arrival: null }]);
});

test('a lost simulator gets a minute to come back', () => {
  const sim = createRecorderInFlight();
  sim.load(fromRunway(CIRCUIT));
  sim.fly(120);
  sim.recorder.sink.onConnectionChange(false);
  sim.pass(59);
  sim.fly(10);
  expect(sim.recorder.liveState().flight).not.toBeNull();

  const heardOf = sim.flights()[0]?.pointCount;
  sim.recorder.sink.onConnectionChange(false);
  sim.pass(61);
  expect(sim.flights()).toMatchObject([{ status: 'aborted', pointCount: heardOf, arrival: null }]);
});

test('recording is switched off and on in mid-flight', () => {
  const sim = createRecorderInFlight();
  sim.load(fromRunway(CIRCUIT));
  sim.fly(120);
  sim.recorder.setEnabled(false);
  sim.fly(60);
  expect(sim.flights()).toMatchObject([{ status: 'aborted' }]);
  sim.recorder.setEnabled(true);
  sim.fly(60);
  expect(sim.flights()).toMatchObject([
    { status: 'aborted' },
    { status: 'active', departure: null },
  ]);
});

test('a hint names the aircraft of the next flight, or of this one while nothing else has', async () => {
  const regent = { icao: 'E190', name: 'Regent 90', livery: null };
  const tern = { icao: 'C172', name: 'Tern 180', livery: 'Red' };
  const sim = createRecorderInFlight();
  const aircraft = () => sim.flights().map((flight) => flight.aircraft.name);
  const flyAndPark = () => {
    sim.load(gateToGate({ type: regent90, stand: 'Gate A1', runway: RUNWAY }));
    sim.fly(60);
  };

  flyAndPark();
  expect(aircraft()).toEqual([null]);
  sim.recorder.setAircraftHint(regent);
  expect(aircraft()).toEqual(['Regent 90']);
  sim.recorder.setAircraftHint(tern);
  expect(aircraft()).toEqual(['Regent 90']);

  sim.recorder.setEnabled(false);
  sim.recorder.setEnabled(true);
  flyAndPark();
  expect(aircraft()).toEqual(['Regent 90', 'Tern 180']);

  // The hint is used up: the simulator is asked.
  sim.loadAircraft(regent);
  sim.recorder.setEnabled(false);
  sim.recorder.setEnabled(true);
  flyAndPark();
  await Promise.resolve();
  await Promise.resolve();
  expect(aircraft()).toEqual(['Regent 90', 'Tern 180', 'Regent 90']);

  // What the simulator answers belongs to the aircraft that flies by then.
  sim.recorder.setEnabled(false);
  sim.recorder.setEnabled(true);
  flyAndPark();
  sim.recorder.setEnabled(false);
  await Promise.resolve();
  await Promise.resolve();
  expect(aircraft().at(-1)).toBeNull();
});
