/*
 * Drives a flight recorder with invented flights and checks the flights, events and tracks that it
 * tells of them. Flights come in two ways: `sim.load` takes a planned program that `fly` or
 * `flyToEnd` then flies, while `sim.tell` hands over frames built from stretches of standing,
 * rolling and flying. Between such calls a test may pause, let time pass, lose the connection or
 * switch recording off, and the order of these calls is what it is about. Expected times are sums
 * of the stretches, compared with a tolerance of half of 10 to the power of minus the digits: -0.5
 * allows about 1.6, -1 allows 5.
 */
import { setImmediate as nextTurn } from 'node:timers/promises';
import { clamp } from '@common/math/clamp';
import type { AircraftHint } from '@common/sim/flights';
import { unitConstants } from '@common/units/unitConstants';
import { expect, test, vi } from 'vitest';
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
import { runwayPlace, sampleAirfield, standPlace } from '../../../dev/simulator/world/places';
import { type PlannedFlight, planFlight } from '../../../dev/simulator/world/plannedFlight';
import type { RecorderFrame } from './recorderFrame';
import { comeDown, fly, framesOf, roll, type Stretch, stand } from './testFlight';
import { frame } from './testFrame';
import { createRecorderInFlight } from './testRecorder';

const HAVNSTAD = { icao: 'EKZH', name: 'Havnstad International' };
const RUNWAY = '22L';

const runway = runwayPlace(sampleAirfield('EKZH'), RUNWAY);
// The throw also narrows the constant, so that the arrow functions and tests below can use
// `runway` without asking again. A place that is missing fails the whole file at once.
if (!runway) throw new Error(`EKZH has no ${RUNWAY}`);
const gate = standPlace(sampleAirfield('EKZH'), 'Gate A1');
if (!gate) throw new Error('EKZH has no Gate A1');
/** So many metres north of it. */
const gateAt = (metres: number) => ({
  ...gate.position,
  latitude: gate.position.latitude + metres / unitConstants.metresPerDegreeOfLatitude,
});

/** Flies small circles, so that the tests are quick. */
const trainer = { ...tern180, cruiseKt: 80, tourScale: 0.2 };
/**
 * Ends in the air, so that a test can put a descent of its own behind it. CIRCUIT is the same
 * round with a landing.
 */
const AROUND = [takeOff(runway, trainer), ...tour(runway, trainer)];
const CIRCUIT = [...AROUND, ...land(runway, trainer)];

/** Begins at the runway, or on its final approach. */
function fromRunway(legs: FlightLeg[], type = trainer, finalNm?: number): PlannedFlight {
  // Planned from the same kind of description as a launch from a runway. Without `finalNm`, or
  // with 0, the spread adds no key and the flight begins on the runway itself.
  const planned = planFlight({
    aircraft: { path: `Aircraft/Any/${type.file}` },
    runway_start: {
      airport_id: 'EKZH',
      runway: RUNWAY,
      ...(finalNm && { final_distance_in_nautical_miles: finalNm }),
    },
  });
  // A string instead of a plan tells why there is none; thrown here, it becomes the message of the
  // failing test.
  if (typeof planned === 'string') throw new Error(planned);
  // Aircraft and starting place stay as planned, but the legs are replaced by those of the test.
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
  // Burn per hour times the block time in seconds, over 3600. The fuel used has to agree within 5
  // kg, which ties the two fuel readings to the same start and end as the block time.
  const burnt = (regent90.burnKgPerHour * (flight?.blockTimeSec ?? 0)) / 3600;
  expect((flight?.fuelStartKg ?? 0) - (flight?.fuelEndKg ?? 0)).toBeCloseTo(burnt, -1);
  const phases = sim.phases();
  // What lies between the first four and the last five phases is left open, as a tour may change
  // between level and descending flight.
  expect(phases.slice(0, 4)).toEqual(['taxi-out', 'takeoff', 'climb', 'cruise']);
  // No 'takeoff' may stand between 'landed' and 'taxi-in': a bounce must not pass for another
  // lift-off.
  expect(phases.slice(-5)).toEqual(['descent', 'approach', 'landed', 'taxi-in', 'parked']);

  const points = sim.trackOf(flight?.id);
  expect(points).toHaveLength(flight?.pointCount ?? 0);
  // A point begins with its time, and the two numbers behind it are degrees. The preview is
  // thinner than the track but must share both its ends, to within 0.0005 degrees.
  const ends = [points[0], points.at(-1)].map((point) =>
    point?.slice(1, 3).map((degrees) => expect.closeTo(degrees, 3)),
  );
  expect([flight?.preview[0], flight?.preview.at(-1)]).toEqual(ends);
  expect(flight?.preview.length).toBeGreaterThan(16);
});

test.each(FLEET)('the touchdown rate of $name is what was flown', (type) => {
  const flown = [60, 150, 240, 360, 480, 640];
  const measured = flown.map((sinkFpm, index) => {
    // A recorder for each rate, so that `flights()[0]` is the landing just flown.
    const sim = createRecorderInFlight();
    // Touchdowns fall anywhere between two of the simulator's messages.
    sim.load(fromRunway([...land(runway, type, { sinkFpm })], type, 3 + index / 100));
    sim.flyToEnd();
    // The report counts sinking as negative, hence the sign. A landing that is missing gives NaN,
    // which passes through `Math.max` below and fails the comparison, so it cannot pass for a
    // perfect measurement.
    return -(sim.flights()[0]?.landing?.touchdownRateFpm ?? Number.NaN);
  });
  // The largest error of the six counts, not their mean: one touchdown that is off by more than 10
  // ft/min fails the aircraft.
  const errors = measured.map((rate, index) => Math.abs(rate - (flown[index] ?? 0)));
  expect(Math.max(...errors), `measured ${measured}`).toBeLessThanOrEqual(10);
});

test('a go-around is no landing, and a touch-and-go is one of two', () => {
  const goAround = createRecorderInFlight();
  // The descent stops at 60, short of the ground, and CIRCUIT then takes off anew. That second
  // take-off must open no second flight, and the one landing at the end is all that counts.
  goAround.load(fromRunway([...AROUND, descend(runway, trainer, 60), ...CIRCUIT]));
  goAround.flyToEnd();
  expect(goAround.flights()).toMatchObject([{ status: 'complete', landingCount: 1 }]);

  const touchAndGo = createRecorderInFlight();
  // Here the descent goes on to a touchdown, after which CIRCUIT takes off again from the runway:
  // one flight with two landings.
  const touch = [descend(runway, trainer), ...touchDown(runway, trainer, { sinkFpm: 300 })];
  touchAndGo.load(fromRunway([...AROUND, ...touch, ...CIRCUIT]));
  touchAndGo.flyToEnd();
  expect(touchAndGo.flights()).toMatchObject([{ status: 'complete', landingCount: 2 }]);
  const ratings = touchAndGo.events.flatMap((event) =>
    event.type === 'landing' ? [event.report.rating] : [],
  );
  // In the order flown: the touch at 300 ft/min comes first, then the gentler default landing of
  // CIRCUIT. A report that was made twice or overwritten would show here.
  expect(ratings).toEqual(['acceptable', 'great']);
});

/** A flight that no program of the simulator flies, around one place of the airport. */
const tellOf = (...stretches: Stretch[]) => {
  // Frames are told directly and bypass the simulated flying, so that speeds and heights can be
  // chosen freely. Whatever stretch names no place of its own is put at the runway, which matters
  // to the tests that tell a gate from a wait elsewhere.
  const sim = createRecorderInFlight();
  const common = { position: runway.position, headingDeg: 90 };
  sim.tell(framesOf(stretches, { common }));
  return sim;
};

test('a helicopter departs from where it lifts off, and lands where it sets down', () => {
  // Straight up to 100 m in 50 s, 180 s level, then down at 157 ft/min, about 0.8 m/s, which takes
  // 125 s. There is no roll, so departure and arrival have to come from the places of lift-off and
  // touchdown.
  const hover = [fly(50, 0, 100, 0), fly(180, 100, 100, 10), comeDown(157, { fromM: 100 })];
  const sim = tellOf(stand(30), ...hover, stand(100));
  expect(sim.flights()).toMatchObject([
    {
      status: 'complete',
      departure: HAVNSTAD,
      arrival: HAVNSTAD,
      landingCount: 1,
      landing: { touchdownRateFpm: -157, runway: null },
    },
  ]);
  // 50 + 180 + 125 s, to within 5 s.
  expect(sim.flights()[0]?.airTimeSec).toBeCloseTo(355, -1);
});

/**
 * 300 m in 180 s make about 328 ft/min, and 295 m in 177 s the same downwards: just over the 300
 * of LEVEL_FPM, so neither counts as level. The top lies below LOW_HEIGHT_M, so that the climb
 * passes straight into an approach. Whoever changes these numbers should keep both in mind.
 */
const AIRBORNE = [roll(20, 40), fly(180, 0, 300), fly(177, 300, 5), comeDown(200, { fromM: 5 })];
/** What it takes from the first movement on the runway to the last: seven minutes. */
const AIRBORNE_S = 20 + 180 + 177 + 5 / (200 * 0.00508);

// A row holds the end of the title, the expected block time of each flight, and what happens. Time
// at rest before the first movement and after the last belongs to no flight. Between two flights
// the heaviest rest is the gate: 95 s at a stand weigh 950 and so outweigh a wait of 400 s before
// the runway, and 300 s at 10 m from a stand weigh 3000 against 1200. At 59 and 60 m neither stop
// is within AT_STAND_M, so the plain seconds decide, 600 against 300.
test.each<[what: string, blockTimesS: number[], stretches: Stretch[]]>([
  ['of one that stands for hours before and after', [AIRBORNE_S], [stand(4000), ...AIRBORNE]],
  [
    'with a long wait before the runway, and short ones behind it',
    [120 + 200 + 10 + AIRBORNE_S + 40 + 30 + 60 + 240 + 60],
    [
      ...[stand(60), roll(120), stand(200), roll(10), ...AIRBORNE],
      ...[roll(40), stand(30), roll(60), stand(240), roll(60)],
    ],
  ],
  ...[95, 290].map((restS): [string, number[], Stretch[]] => [
    `of two with ${restS} s at the gate between them`,
    [AIRBORNE_S + 60, 60 + 70 + 10 + AIRBORNE_S],
    [...AIRBORNE, roll(60), stand(restS), roll(60), stand(70), roll(10), ...AIRBORNE],
  ]),
  [
    'of two, of which the first waited for its gate and the second for its take-off',
    [AIRBORNE_S + 10 + 200 + 60, 60 + 400 + 10 + AIRBORNE_S],
    [
      ...[...AIRBORNE, roll(10), stand(200), roll(60), stand(95, gate.position)],
      ...[roll(60), stand(400), roll(10), ...AIRBORNE],
    ],
  ],
  [
    'of two, of which the first waits 20 minutes for its gate, and the second for its slot',
    [AIRBORNE_S + 10 + 1200 + 60, 60 + 1200 + 10 + AIRBORNE_S],
    [
      ...[...AIRBORNE, roll(10), stand(1200), roll(60), stand(300, gateAt(10))],
      ...[roll(60), stand(1200), roll(10), ...AIRBORNE],
    ],
  ],
  [
    'of two, without the way out and back to the gate between them',
    [AIRBORNE_S + 60, 60 + AIRBORNE_S],
    [
      ...[...AIRBORNE, roll(60), stand(1200, gate.position), roll(60), stand(240), roll(60)],
      ...[stand(1200, gate.position), roll(60), ...AIRBORNE],
    ],
  ],
  [
    'of two, with a stop for fuel that is a little nearer to a stand than the parking',
    [AIRBORNE_S + 10 + 120 + 60, 30 + 300 + 60 + AIRBORNE_S],
    [
      ...[...AIRBORNE, roll(10), stand(120), roll(60), stand(600, gateAt(60))],
      ...[roll(30), stand(300, gateAt(59)), roll(60), ...AIRBORNE],
    ],
  ],
  [
    'of two with ten minutes between them',
    [AIRBORNE_S + 60, 60 + AIRBORNE_S],
    [stand(5), ...AIRBORNE, roll(60), stand(600), roll(60), ...AIRBORNE],
  ],
  ['of none: who never leaves the ground has not flown', [], [roll(300), stand(1000), roll(300)]],
  [
    'without a jolt when it is loaded',
    [AIRBORNE_S],
    [stand(5), roll(1, 2), stand(600), ...AIRBORNE],
  ],
])('the block time %s', (_what, blockTimesS, stretches) => {
  // Longer than LONGEST_WAIT_S, so that this last rest weighs infinitely wherever it is. That
  // closes even a flight that never left the ground, whose own gate weight is infinite and which a
  // shorter rest away from a stand would leave open.
  const sim = tellOf(...stretches, stand(2000));
  // Comparing whole lists checks the number of flights as well; who has not flown must leave an
  // empty one.
  expect(sim.flights().map(({ blockTimeSec }) => blockTimeSec)).toEqual(
    blockTimesS.map((seconds) => expect.closeTo(seconds, -0.5)),
  );
  expect(sim.recorder.liveState().flight).toBeNull();
  // Nothing is paused here and both clocks run alike, so start and end must lie as far apart as
  // the block time says. A boundary that was moved without its times would part the two.
  for (const { startedAt, endedAt, blockTimeSec, status } of sim.flights()) {
    expect(((endedAt ?? 0) - startedAt) / 1000).toBeCloseTo(blockTimeSec, -0.5);
    expect(status).toBe('complete');
  }
});

/** The engines burn something but for one stretch of time, at whose end the tanks are filled up. */
function withFuel(frames: readonly RecorderFrame[], offS: [from: number, to: number], addedKg = 0) {
  // With [100, 300] and no filling, 1000 kg fall to 999 at 100 s, stay there until 300 s and reach
  // 998 at 400 s. Nothing but `fuelKg` is changed, so a level that stands still is all that these
  // frames add about the engines.
  const [fromS, toS] = offS;
  return frames.map((one) => {
    // How much of the gap has passed: 0 before it, its full length after it. Taken off the clock,
    // it stops the burning in between without a step at either end.
    const restedS = clamp(one.simTimeS, fromS, toS) - fromS;
    // The filling arrives in one step, with the first frame at or after the end of the gap.
    const filledKg = one.simTimeS < toS ? 0 : addedKg;
    return { ...one, fuelKg: 1000 - (one.simTimeS - restedS) / 100 + filledKg };
  });
}

const secondsOf = (stretches: readonly Stretch[]) =>
  stretches.reduce((sum, { seconds }) => sum + seconds, 0);

// In the first two rows the aircraft keeps moving with its engines off, so speed alone would find
// no rest. In the third, 240 s with the engines off weigh at least 2400, against 420 for the
// longer wait before the runway.
test.each<[what: string, before: Stretch[], off: Stretch, after: Stretch[]]>([
  ['a ship sails on with it', [roll(60, 8)], roll(600, 8), [roll(120, 8)]],
  ['the wind moves the seaplane', [roll(60, 5)], roll(3600, 2), [roll(120, 5)]],
  [
    'the next one waits longer before the runway',
    [stand(120), roll(30)],
    stand(240),
    [roll(30), stand(420)],
  ],
])('a flight ends where the engines are off, though %s', (_what, before, off, after) => {
  const sim = createRecorderInFlight();
  const stretches = [stand(5), ...AIRBORNE, ...before, off, ...after, ...AIRBORNE, stand(100)];
  // The gap in the burning has to begin exactly where `off` does: after the first 5 s, the flight
  // and what follows it.
  const offFromS = 5 + AIRBORNE_S + secondsOf(before);
  sim.tell(withFuel(framesOf(stretches), [offFromS, offFromS + off.seconds]));
  // The time with the engines off belongs to neither flight. The tolerance is about 16 s here, ten
  // times that of the other block times.
  expect(sim.flights()).toMatchObject([
    { blockTimeSec: expect.closeTo(AIRBORNE_S + secondsOf(before), -1.5) },
    { blockTimeSec: expect.closeTo(secondsOf(after) + AIRBORNE_S, -1.5) },
  ]);
});

test('fuel belongs to the flight that is flown with it', () => {
  const sim = createRecorderInFlight();
  const FILLED_KG = 5000;
  // The long take-off roll starts at 100 s, after standing 5, rolling 20 and standing 75.
  const landedS = 100 + AIRBORNE_S;
  const ground = [stand(200), roll(60), stand(60)];
  const frames = framesOf([stand(5), roll(20), stand(75), ...AIRBORNE, ...ground]);
  // Burning stops for the 200 s after landing, and then the tanks are filled a second time.
  const refuelled = withFuel(frames, [landedS, landedS + 200], FILLED_KG);
  // It had moved before it was filled up the first time.
  sim.tell(
    refuelled.map((one) => (one.simTimeS < 60 ? one : { ...one, fuelKg: one.fuelKg + FILLED_KG })),
  );
  // The last stop takes 60 s, less than ENDED_AFTER_S, so the recorder is stopped to close the
  // flight.
  sim.recorder.stop();
  const [flight, ...others] = sim.flights();
  expect(others).toEqual([]);
  // From the first movement at 5 s: 20 + 75 before the take-off roll, then 200 + 60 behind the
  // landing.
  expect(flight?.blockTimeSec).toBeCloseTo(95 + AIRBORNE_S + 260, -0.5);
  // The filling at 60 s counts although the flight had begun at 5 s, for it was flown with that
  // fuel: 1000 + 5000, less a kilogram or so.
  expect(flight?.fuelStartKg).toBeCloseTo(6000, -1);
  // Read at the landing and not at the end of the block time, as the second filling comes in
  // between. It would add 5000 kg.
  expect(flight?.fuelEndKg).toBeCloseTo(6000 - landedS / 100, -0.5);
});

test('air time passes in the simulator and for the pilot', () => {
  const stretches = [stand(5), ...AIRBORNE, stand(100)];
  const frames = framesOf(stretches);
  const airTimes = [
    // The computer is too slow for it, or its time runs faster.
    framesOf(stretches, { everyS: 0.05 }),
    framesOf(stretches, { everyS: 0.4 }),
    // Every 20 s, all that three seconds tell comes at once.
    frames.map((one) => ({
      ...one,
      at: one.at - (one.at % 20_000) + Math.max(3000, one.at % 20_000),
    })),
  ].map((told) => {
    const sim = createRecorderInFlight();
    sim.tell(told);
    return sim.flights()[0]?.airTimeSec;
  });
  // The first 20 s of AIRBORNE are the roll on the runway.
  const AIR_TIME_S = AIRBORNE_S - 20;
  // Where the simulator's time runs four times as fast, a quarter remains, as the pilot sat there
  // no longer. Slow frames and frames that come in bursts must change nothing: in the third case
  // those of 20 to 23 s all carry 23 s.
  expect(airTimes).toEqual(
    [AIR_TIME_S, AIR_TIME_S / 4, AIR_TIME_S].map((seconds) => expect.closeTo(seconds, -0.5)),
  );
});

/** In two, so that something can happen between them. */
function cut(
  frames: readonly RecorderFrame[],
  seconds: number,
): [RecorderFrame[], RecorderFrame[]] {
  // `at` is in milliseconds. A frame exactly at the cut goes to the second part, so none is lost
  // or told twice.
  const cutAt = 1000 * seconds;
  const later = frames.filter(({ at }) => at >= cutAt);
  // `at` starts from nought again in the second part, but `simTimeS` runs on. The simulator's
  // clock therefore never goes back at the cut, which would look like a flight being loaded.
  return [
    frames.filter(({ at }) => at < cutAt),
    later.map((one) => ({ ...one, at: one.at - cutAt })),
  ];
}

test('a pause takes no time of a flight, and neither does a look at the replay', () => {
  // The pause of 0 s gives the times to compare with; the negative one sets the computer's clock
  // back by an hour.
  const [flown, paused, setBack] = [0, 1000, -3600].map((seconds) => {
    const sim = createRecorderInFlight();
    sim.load(fromRunway(CIRCUIT));
    sim.fly(300);
    const { flight: soFar } = sim.recorder.liveState();
    expect(soFar?.blockTimeSec).toBeGreaterThan(soFar?.airTimeSec ?? 0);
    // Makes sure that the pause falls into a flight already under way, with air time to spoil.
    expect(soFar?.airTimeSec).toBeGreaterThan(200);
    sim.pause(seconds);
    sim.flyToEnd();
    const { airTimeSec, blockTimeSec, pointCount } = sim.flights()[0] ?? {};
    return { airTimeSec, blockTimeSec, pointCount };
  });
  expect(paused).toEqual(flown);
  expect(setBack).toEqual(flown);

  const sim = createRecorderInFlight();
  const frames = framesOf([stand(5), ...AIRBORNE, stand(100)]);
  // The replay covers 60 s in mid-air, so they are missing from both times: 20 s of roll and 60 s
  // of replay leave AIRBORNE_S - 80 in the air.
  sim.tell(frames.map((one) => ({ ...one, isReplay: one.simTimeS > 200 && one.simTimeS < 260 })));
  expect(sim.flights()).toMatchObject([
    {
      blockTimeSec: expect.closeTo(AIRBORNE_S - 60, -0.5),
      airTimeSec: expect.closeTo(AIRBORNE_S - 80, -0.5),
    },
  ]);
});

// What parts two flights is the weight of the rest. After a landing the gate weight is 0, so 30 s
// that a pause stretches to hours are enough. Before the first take-off it is infinite, and a rest
// that is not parked weighs just what the simulator's clock counted, so the same hours end
// nothing.
test.each<[where: string, blockTimesS: number[], before: Stretch[]]>([
  ['at the gate parts two flights', [AIRBORNE_S, AIRBORNE_S], [...AIRBORNE, stand(30)]],
  [
    'after the end of a flight belongs to none',
    [AIRBORNE_S, AIRBORNE_S],
    [...AIRBORNE, stand(100)],
  ],
  ['before the runway parts none', [60 + 30 + AIRBORNE_S], [roll(60), stand(30)]],
  ['after the pushback parts none', [60 + 30 + AIRBORNE_S], [roll(60, 1.5), stand(30)]],
])('a pause %s, and so does a sleep', (_where, blockTimesS, before) => {
  const frames = framesOf([stand(5), ...before, ...AIRBORNE, stand(100)]);
  // The cut falls behind the last stretch of `before`, so the next frame heard is already that of
  // the take-off roll.
  const [earlier, later] = cut(frames, 5 + secondsOf(before));
  for (const wait of ['pause', 'pass'] as const) {
    const sim = createRecorderInFlight();
    sim.tell(earlier);
    // `pause` and `pass` are called by name with the same eight hours, and both must give the same
    // flights.
    sim[wait](8 * 3600);
    sim.tell(later);
    expect(sim.flights().map(({ blockTimeSec }) => blockTimeSec)).toEqual(
      blockTimesS.map((seconds) => expect.closeTo(seconds, -0.5)),
    );
  }
});

test('a flight that begins in the air takes none of the time before it', () => {
  const approach = [fly(60, 300, 10), comeDown(200), roll(20, 30)];
  const LOADING_S = 45;
  // A short gap, a long one and a clock set back. None of it may be added to either flight, though
  // neither begins with a rest that would mark its start.
  for (const seconds of [LOADING_S, 7200, -3600]) {
    const sim = createRecorderInFlight();
    sim.tell(framesOf(approach));
    sim.pass(seconds);
    // Its frames begin at 0 on the simulator's clock again and high above the last ones: that is
    // another flight being loaded.
    sim.tell(framesOf([...approach, stand(100)]));
    expect(sim.flights().map(({ blockTimeSec }) => blockTimeSec)).toEqual(
      Array(2).fill(expect.closeTo(secondsOf(approach), -0.5)),
    );
  }
});

// The replay begins 10 s after the landing, long before ENDED_AFTER_S is reached. The rest has to
// be kept through it and still count from the touchdown, or the block time would reach beyond the
// arrival.
test('who looks at the replay at the gate had arrived before', () => {
  const atGateS = 5 + AIRBORNE_S;
  const frames = framesOf([stand(5), ...AIRBORNE, stand(300)]);
  const sim = createRecorderInFlight();
  sim.tell(
    frames.map((one) => ({
      ...one,
      isReplay: one.simTimeS > atGateS + 10 && one.simTimeS < atGateS + 70,
    })),
  );
  expect(sim.flights()).toMatchObject([{ blockTimeSec: expect.closeTo(AIRBORNE_S, -0.5) }]);
});

test('a flight takes the time that it took, whatever the clock of the computer does', () => {
  const taxiIn = [stand(100), roll(60), stand(200, gate.position)];
  const frames = framesOf([stand(5), ...AIRBORNE, ...taxiIn]);
  const HOUR_MS = 3_600_000;
  const flights = [0, 2 * HOUR_MS, -HOUR_MS].map((jumpMs) => {
    const sim = createRecorderInFlight();
    // From 200 s on, in mid-flight, the computer's clock is two hours ahead or one behind, while
    // the simulator's runs on evenly.
    sim.tell(frames.map((one) => (one.simTimeS < 200 ? one : { ...one, at: one.at + jumpMs })));
    const [flight] = sim.flights();
    const times = sim.trackOf(flight?.id).map(([at]) => at);
    // Each recorder gives its flight another id, which would spoil the comparison.
    return { times, flight: { ...flight, id: '' } };
  });
  expect(flights[0]?.flight).toMatchObject({
    blockTimeSec: expect.closeTo(AIRBORNE_S + 160, -0.5),
    airTimeSec: expect.closeTo(AIRBORNE_S - 20, -0.5),
  });
  // Compares the track times too: they must be free of the jump, not just the sums.
  for (const other of flights) expect(other).toEqual(flights[0]);
});

test('the next flight begins by the clock of the computer, also after a night asleep', () => {
  const sim = createRecorderInFlight();
  const NIGHT_MS = 8 * 3_600_000;
  const landed = framesOf([stand(5), ...AIRBORNE, stand(95)]);
  const flownOn = framesOf([stand(5), ...AIRBORNE, stand(100), ...AIRBORNE, stand(100)]);
  // Both lists are alike up to the 95th second at the gate, so the slice begins there, 5 s before
  // the next roll. By then the first flight has passed ENDED_AFTER_S and is over, and the night
  // falls between the flights.
  const next = flownOn.slice(landed.length).map((one) => ({ ...one, at: one.at + NIGHT_MS }));
  sim.tell([...landed, ...next]);
  const [first, second] = sim.flights();
  const betweenMs = (second?.startedAt ?? 0) - (first?.startedAt ?? 0);
  // From one first movement to the other: the night, the first flight and 100 s of rest.
  expect(betweenMs / 1000).toBeCloseTo(NIGHT_MS / 1000 + AIRBORNE_S + 100, -1);
  const times = [first, second].flatMap((flight) => sim.trackOf(flight?.id).map(([at]) => at));
  // The next flight must not be dated before the last point of the one before it.
  expect(times).toEqual(times.toSorted((a, b) => a - b));
});

test('who taxis on after a rest has the whole flight behind him, until he takes off again', () => {
  const sim = createRecorderInFlight();
  // 50 s into the taxiing of 60 s, when the ended flight has been resumed but nobody has taken off
  // yet.
  const taxiingS = 5 + AIRBORNE_S + 95 + 50;
  const frames = framesOf([stand(5), ...AIRBORNE, stand(95), roll(60), ...AIRBORNE]);
  const shownS = cut(frames, taxiingS).map((told) => {
    sim.tell(told);
    const { track } = sim.recorder.liveState();
    // Who opens a page now sees what the others show.
    const started = sim.events.findLastIndex(({ type }) => type === 'flightStarted');
    const shown = sim.events.slice(started);
    // The points sent since the last start must add up to the whole live track. When a flight is
    // resumed, its earlier points therefore have to be sent again after the new start.
    expect(shown.flatMap((event) => (event.type === 'track' ? event.points : []))).toEqual(track);
    return ((track.at(-1)?.[0] ?? 0) - (track[0]?.[0] ?? 0)) / 1000;
  });
  // At first the track reaches back to the first movement at 5 s. After the second take-off the
  // rest at the gate has become the boundary, and just the 60 s of taxiing and the new flight
  // remain.
  expect(shownS).toEqual([taxiingS - 5, 60 + AIRBORNE_S].map((s) => expect.closeTo(s, -0.5)));
});

test('a flight that is loaded near the last one is another, unless it is much the same', () => {
  const sim = createRecorderInFlight();
  sim.load(fromRunway(CIRCUIT));
  sim.fly(15);
  const { flight: before } = sim.recorder.liveState();
  sim.load(fromRunway(CIRCUIT));
  sim.fly(1);
  // Nobody flew back to the beginning of the runway.
  expect(before?.distanceNm).toBeGreaterThan(0.05);
  // The way back to the start of the runway is not added to the distance, which stays within 0.005
  // nautical miles.
  expect(sim.recorder.liveState().flight?.distanceNm).toBeCloseTo(before?.distanceNm ?? 0, 2);
  sim.fly(120);
  // Still a single flight: the clock went back, but place, height and fuel were too much alike for
  // another one.
  expect(sim.flights()).toMatchObject([{ status: 'active' }]);

  // Out of the climb, back to the ground: no landing.
  sim.load(fromRunway(CIRCUIT));
  sim.fly(120);
  sim.load(gateToGate({ type: regent90, stand: 'Gate A1', runway: RUNWAY }));
  sim.fly(60);
  const [first, second] = sim.flights();
  const { flight: third } = sim.recorder.liveState();
  expect([first, second]).toMatchObject(
    Array(2).fill({ status: 'complete', departure: HAVNSTAD, landingCount: 0 }),
  );
  expect(first?.arrival).toBeNull();
  // The heavier aircraft that was loaded next has its own fuel, which must not become the end of
  // this flight.
  expect(second?.fuelEndKg).toBeCloseTo(trainer.fuelKg, -1);
  expect(third).toMatchObject({ status: 'active', departure: HAVNSTAD });
  // And the other way round: the third must not start with what the trainer had left.
  expect(third?.fuelStartKg).toBeGreaterThan(0.99 * regent90.fuelKg);
});

// The number is that of the entries left at the end: who merely taxied leaves none, while the
// crashed one has flown and keeps its own.
test.each([
  ['taxied', [stand(5), roll(180)], 1],
  ['crashed', [stand(5), roll(20, 40), fly(60, 0, 100), comeDown(3000, { fromM: 100 })], 2],
])(
  'a flight that is loaded at the next airfield, after one that %s, begins there',
  (_, legs, entries) => {
    const sim = createRecorderInFlight();
    const at = (icao: string) => ({ common: { position: sampleAirfield(icao).position } });
    sim.tell(framesOf(legs, at('EKZH')));
    // The clock starts anew at the other airfield. Neither the way there nor the minute of
    // standing may enter the flight that begins.
    sim.tell(framesOf([stand(60), ...AIRBORNE, stand(100)], at('EKZP')));
    expect(sim.flights()).toHaveLength(entries);
    expect(sim.flights().at(-1)).toMatchObject({
      departure: { icao: 'EKZP' },
      blockTimeSec: expect.closeTo(AIRBORNE_S, -0.5),
      landingCount: 1,
    });
  },
);

test('what is loaded where the last flight landed belongs to that until it flies', () => {
  const sim = createRecorderInFlight();
  sim.tell(framesOf([stand(5), ...AIRBORNE, stand(60)]));
  sim.tell(framesOf([stand(60), roll(60), stand(60)]));
  sim.tell(framesOf([stand(60), ...AIRBORNE, stand(100)]));
  // Less than ENDED_AFTER_S passes before the second load, so the first flight is still open and
  // takes the rest, the minute of standing and that of taxiing: 180 s. The third load lifts off
  // from a rest and is a flight of its own.
  expect(sim.flights()).toMatchObject([
    { landingCount: 1, blockTimeSec: expect.closeTo(AIRBORNE_S + 180, -0.5) },
    { landingCount: 1, blockTimeSec: expect.closeTo(AIRBORNE_S, -0.5) },
  ]);
});

test.each<[string, (sim: ReturnType<typeof createRecorderInFlight>) => void, object[]]>([
  [
    'another flight is loaded',
    (sim) => {
      sim.load(gateToGate({ type: regent90, stand: 'Gate A1', runway: RUNWAY }));
      sim.fly(60);
    },
    [{ status: 'complete', landingCount: 1, arrival: HAVNSTAD }],
  ],
  [
    'the same flight is loaded again',
    (sim) => {
      sim.load(fromRunway(CIRCUIT));
      sim.fly(60);
    },
    [
      { status: 'complete', landingCount: 1 },
      { status: 'active', landingCount: 0 },
    ],
  ],
  ['the program ends', (sim) => sim.recorder.stop(), [{ status: 'aborted', landingCount: 1 }]],
  [
    'the replay opens',
    (sim) => sim.tell([frame({ isReplay: true })]),
    [{ status: 'active', landingCount: 1 }],
  ],
])('a landing counts when %s a second after it', (_what, end, flights) => {
  const sim = createRecorderInFlight();
  sim.load(fromRunway(land(runway, trainer), trainer, 1));
  // Flies for at most 600 s and stops as soon as the phase says 'landed'.
  sim.fly(600, () => sim.recorder.liveState().phase === 'landed');
  // The landing is still being measured and not yet counted. Whatever `end` does next has to
  // settle it at once.
  expect(sim.flights()).toMatchObject([{ landingCount: 0 }]);
  end(sim);
  expect(sim.flights()).toMatchObject(flights);
  // Counted once, not again when the flight itself is closed.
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
  // The standing at the other airfield starts no second entry, and that airfield does not become
  // the arrival of the first.
  expect(sim.flights()).toMatchObject([{ status: 'complete', departure: HAVNSTAD, arrival: null }]);
});

test('a lost simulator gets a minute to come back', () => {
  const sim = createRecorderInFlight();
  sim.load(fromRunway(CIRCUIT));
  sim.fly(120);
  sim.recorder.sink.onConnectionChange(false);
  // One second short of the minute, and 61 s below one beyond it.
  sim.pass(59);
  sim.fly(10);
  expect(sim.recorder.liveState().flight).not.toBeNull();

  const heardOf = sim.flights()[0]?.pointCount;
  sim.recorder.sink.onConnectionChange(false);
  sim.pass(61);
  // The points must stop where the simulator was last heard: waiting for it adds none.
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
  // What is switched on in the air is a new flight without a departure; the aborted one is not
  // taken up again.
  expect(sim.flights()).toMatchObject([
    { status: 'aborted' },
    { status: 'active', departure: null },
  ]);
});

test('the simulator names the aircraft, and a launch what it leaves out', async () => {
  const regent = { icao: 'E190', name: 'Regent 90', livery: null };
  const launched = { ...regent, name: 'Regent', livery: 'Red' };
  const tern = { icao: 'C172', name: 'Tern 180', livery: null };
  const sim = createRecorderInFlight();
  const nameOfNext = async (told: AircraftHint | null) => {
    sim.loadAircraft(told);
    // Switching off and on closes the flight of the call before, so that the next load starts a
    // fresh one.
    sim.recorder.setEnabled(false);
    sim.recorder.setEnabled(true);
    sim.load(fromRunway(CIRCUIT));
    sim.fly(60);
    // The answer about the aircraft comes later than the frames, so the name has to be waited for.
    await vi.waitFor(() => expect(sim.recorder.liveState().flight?.aircraft.name).toBeTruthy());
    return sim.recorder.liveState().flight?.aircraft;
  };
  expect(await nameOfNext(regent)).toEqual(regent);
  sim.recorder.setAircraftHint(launched);
  expect(await nameOfNext(null)).toEqual(launched);
  // A launch names the flight that follows it, and no later one.
  expect(await nameOfNext(regent)).toEqual(regent);
  sim.recorder.setAircraftHint(launched);
  // Where both speak, the simulator's name stands and the launch adds the livery that it left
  // empty.
  expect(await nameOfNext(regent)).toEqual({ ...regent, livery: 'Red' });
  // The same flight is loaded again in other colours.
  sim.load(fromRunway(CIRCUIT));
  sim.fly(15);
  sim.loadAircraft({ ...regent, livery: 'Blue' });
  sim.load(fromRunway(CIRCUIT));
  sim.fly(1);
  // The flight stays open when the same one is loaded again, yet it has to take on the new livery.
  await vi.waitFor(() => expect(sim.recorder.liveState().flight?.aircraft.livery).toBe('Blue'));
  sim.recorder.setAircraftHint(launched);
  // The launch was for another type of aircraft, so not even its livery may be used.
  expect(await nameOfNext(tern)).toEqual(tern);

  // An answer that comes after the flight names nothing.
  sim.load(fromRunway(CIRCUIT));
  sim.recorder.setEnabled(false);
  sim.recorder.setEnabled(true);
  sim.fly(60);
  sim.recorder.setEnabled(false);
  // Lets the pending answer arrive before the events are looked at; without it the test would pass
  // too early.
  await nextTurn();
  expect(sim.events.at(-1)?.type).toBe('flightEnded');
});

/**
 * `launch` is handed in as a function, so that a session decides itself when the launch happens
 * among its other steps.
 */
type Session = (sim: ReturnType<typeof createRecorderInFlight>, launch: () => void) => void;

const STANDING = framesOf([stand(20)]);
const TAXIING = framesOf([stand(5), roll(60)]);

test.each<[what: string, livery: string | null, session: Session]>([
  ['the flight that it loads', 'Red', (_sim, launch) => launch()],
  [
    'none after one that was not recorded',
    null,
    (sim, launch) => {
      sim.recorder.setEnabled(false);
      launch();
      sim.tell(TAXIING);
      sim.recorder.setEnabled(true);
    },
  ],
  [
    'none after one that never moved before the simulator was lost',
    null,
    (sim, launch) => {
      launch();
      sim.tell(STANDING);
      sim.recorder.sink.onConnectionChange(false);
      // Far beyond the minute that a lost simulator is given.
      sim.pass(600);
    },
  ],
  [
    'not the one that taxis on while it loads',
    'Red',
    (sim, launch) => {
      sim.tell(STANDING);
      launch();
      // Goes on at 21 s, just behind the 20 s of STANDING, so the clock does not go back and this
      // is still the old flight. The launch must wait for the load that follows.
      sim.tell(framesOf([roll(60)], { fromS: 21 }));
    },
  ],
])('a launch names %s', async (_what, livery, session) => {
  const tern = { icao: 'C172', name: 'Tern 180', livery: null };
  const sim = createRecorderInFlight();
  sim.loadAircraft(tern);
  session(sim, () => sim.recorder.setAircraftHint({ ...tern, livery: 'Red' }));
  // The flight whose name is checked. Its clock begins at 0, behind whatever the session told.
  sim.tell(TAXIING);
  await nextTurn();
  expect(sim.recorder.liveState().flight?.aircraft).toEqual({ ...tern, livery });
});

test('a flight that is deleted is recorded no further', () => {
  const sim = createRecorderInFlight();
  sim.load(fromRunway(CIRCUIT));
  sim.fly(120);
  // An id that is not that of the open flight must leave it alone.
  sim.recorder.discard('other');
  const id = sim.recorder.liveState().flight?.id ?? '';
  sim.recorder.discard(id);
  expect(sim.recorder.liveState().flight).toBeNull();
  const told = sim.events.length;
  sim.fly(60);
  // The aircraft flies on for a minute, but nothing more may be told of it, nor may a new flight
  // begin in mid-air.
  expect(sim.events).toHaveLength(told);
});

test('taxiing on after a deleted flight does not belong to the one before it', () => {
  const sim = createRecorderInFlight();
  const frames = framesOf([
    ...[stand(5), ...AIRBORNE, stand(600)],
    ...[...AIRBORNE, roll(40), stand(100), roll(60)],
  ]);
  // The second flight starts its roll 605 s after AIRBORNE_S, so this is some 95 s later, in the
  // climb.
  const inSecondFlight = frames.findIndex(({ simTimeS }) => simTimeS > AIRBORNE_S + 700);
  sim.tell(frames.slice(0, inSecondFlight));
  // A copy, as a change made in place to the stored flight would otherwise alter both sides of the
  // comparison.
  const first = structuredClone(sim.flights()[0]);
  sim.recorder.discard(sim.recorder.liveState().flight?.id ?? '');
  // The rest of the deleted flight: it lands, stops long enough to end and taxis on. Resuming
  // would reach for the last flight kept, which is the first.
  sim.tell(frames.slice(inSecondFlight));
  expect(first?.status).toBe('complete');
  expect(sim.flights()[0]).toEqual(first);
});

test('the flight after a deleted one has its own start and times', () => {
  const frames = framesOf([stand(5), ...AIRBORNE, stand(200), ...AIRBORNE, stand(100)]);
  // About 191 s, halfway through the first flight.
  const isFirst = frames.findIndex(({ simTimeS }) => simTimeS > AIRBORNE_S / 2);
  const lastFlight = (deletesFirst: boolean) => {
    const sim = createRecorderInFlight();
    sim.tell(frames.slice(0, isFirst));
    if (deletesFirst) sim.recorder.discard(sim.recorder.liveState().flight?.id ?? '');
    sim.tell(frames.slice(isFirst));
    const { startedAt, blockTimeSec, distanceNm } = sim.flights().at(-1) ?? {};
    return { startedAt, blockTimeSec, distanceNm };
  };
  // Deleting the first flight must not shift the start, the block time or the distance of the
  // second.
  expect(lastFlight(true)).toEqual(lastFlight(false));
});
