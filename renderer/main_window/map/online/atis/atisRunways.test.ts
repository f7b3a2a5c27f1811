/*
 * Pins down how ATIS texts become runways in use, from single phrases to several stations of one
 * airport. The large table runs the free-text parser and compares its result as one short string,
 * arrivals before the bar and departures after it. The other tests cover a text that speaks for
 * one side, the fixed form of IVAO, and how stations are merged with their letters. The parser's
 * patterns depend on each other, so a change made for one wording has to keep all the rows.
 */
import type { OnlineStation } from '@app/stores/onlineRecords';
import { expect, test } from 'vitest';
import { parseAtisRunways } from './atisRunways';
import { parseIvaoAtisRunways } from './ivaoAtisRunways';
import { atisRunwaysInUse } from './runwaysInUse';

/**
 * An empty side leaves its space standing, so a row without departures expects "27 | " and one
 * without arrivals " | 27".
 */
const written = ({ arrivals, departures }: { arrivals: string[]; departures: string[] }) =>
  `${arrivals.join(' ')} | ${departures.join(' ')}`;

// In "RWY 27 FOR ARRIVALS RWY 33 FOR DEPARTURE" the purpose after each list decides its side, and
// the parser skips past it so that ARRIVALS doesn't claim 33 as well. In "RWY 04R CLOSED. RWY 22
// IN USE" the first list is dropped for its condition, and the second counts for both sides.
// Everything from NOTAMS on is cut off, which is why that row expects nothing.
test.each([
  ['ARR RWY 27L DEP RWY 27R', '27L | 27R'],
  ['DEP 09L ARR 09R', '09R | 09L'],
  ['LANDING AND DEPARTING RWY 27', '27 | 27'],
  ['EXPECT ILS APPROACH RWY 22L. DEPARTURE RWY 22R', '22L | 22R'],
  ['EXPECT ILS APPROACH RUNWAY 25L OR 25R. DEPARTURE RUNWAY 18', '25L 25R | 18'],
  ['RWY 27 FOR ARRIVALS RWY 33 FOR DEPARTURE', '27 | 33'],
  ['RWY: 16 AND 27 FOR ARRS, 27 FOR DEPS', '16 27 | 27'],
  ['LDG RWY 07 LEFT AND 07 RIGHT, TAKE-OFF RWY 08', '07L 07R | 08'],
  ['SIMUL APCHES, RY 28R AND RY 28L. DEPG RYS 1L AND 1R', '28R 28L | 1L 1R'],
  ['RWYS 34L AND R FOR ARRS AND DEPS', '34L 34R | 34L 34R'],
  // In use for both, in as many words.
  ['RWY 09 IN USE', '09 | 09'],
  ['RUNWAY 27 CENTRE IN USE', '27C | 27C'],
  ['RUNWAYS 25L, 25R IN USE', '25L 25R | 25L 25R'],
  ['RWY IN USE 9', '9 | 9'],
  ['EXPECT ILS APPROACH RUNWAY IN USE 26', '26 | 26'],
  ['EXPECT RNP APCH, RUNWAYS IN USE: 25L AND 25R', '25L 25R | 25L 25R'],
  ['LANDING RUNWAY IN USE: 27 TAKEOFF RWY: 33', '27 | 33'],
  ['RUNWAY 26L AND RUNWAY 26R IN USE', '26L 26R | 26L 26R'],
  ['RWY: 34L AND 34R FOR ARRS AND DEPS', '34L 34R | 34L 34R'],
  ['RUNWAY IN USE 26L SURFACE WIND 250 DEGREES', '26L | 26L'],
  // The approach is no part of what follows.
  ['LDG RWY 14 ILS APCH, DEP RWY 28', '14 | 28'],
  ['ILS RWY 4R APCH IN USE, DEPG RWY 4L', '4R | 4L'],
  ['VISUAL APPROACHES AND DEPARTURES RWY 27', '27 | 27'],
  ['LANDING RWY 25L ILS, DEPARTURE RWY 25R', '25L | 25R'],
  ['LANDING AND DEPARTING RWY 27 ILS', '27 | 27'],
  ['RUNWAY IN USE 27 ILS APPROACH', '27 | 27'],
  ['RWY 16R ILS, RWY 16L FOR DEPARTURES', '16R | 16L'],
  ['DEPARTURES EXPECT RNAV OFF THE GROUND RWY 17R, 18L', ' | 17R 18L'],
  ['APPROACH ILS 26L 27R TAKEOFF 26R 27L', '26L 27R | 26R 27L'],
  ['RWY IN USE 25L FOR ARRIVAL 25R FOR DEPARTURE', '25L | 25R'],
  // Only after the plural does a comma join plain numbers.
  ['LANDING RUNWAY 27, 28 IN USE', '27 | '],
  ['LANDING RUNWAYS 27, 28', '27 28 | '],
  ['LDG RWY 33R 34', '33R 34 | '],
  ['LDG RWY 33R 34 DEP RWY 33L 12 KT', '33R 34 | 33L'],
  // As they are worded elsewhere.
  ['PISTE EN SERVICE 23. NIVEAU DE TRANSITION 60', '23 | 23'],
  ['APPROCHES ILS PISTES 26L ET 27R. DÉCOLLAGES PISTES 26R ET 27L', '26L 27R | 26R 27L'],
  ['PISTES EN SERVICE: ATTERRISSAGE 35L, DECOLLAGE 35R', '35L | 35R'],
  ['PISTAS EN USO ATERRIZAJES 32L 32R DESPEGUES 36L 36R. NIVEL 130', '32L 32R | 36L 36R'],
  ['OPERAÇÃO ILS. POUSO PISTA 10R. DECOLAGEM PISTA 10L', '10R | 10L'],
  ['PISTA EM USO 15', '15 | 15'],
  ['RWY IN USE LDG 24L T/O 24R TRL 70', '24L | 24R'],
  ['RUNWAY IN USE 14 RIGHT FOR LANDING, 14 LEFT FOR TAKEOFF', '14R | 14L'],
  // A frequency and a wind are no runways.
  ['APPROACH 118.7 WIND 270 AT 12 RWY 18', '18 | '],
  ['RWY 18 IN USE. CONTACT 121.35 FOR DEPARTURE CLEARANCE', '18 | 18'],
  ['RWY 18 IN USE. CONTACT 121 DECIMAL 35 FOR DEPARTURE CLEARANCE', '18 | 18'],
  // Closed runways, conditions, notices and numbers that no runway has.
  ['RWY 04R CLOSED. RWY 22 IN USE', '22 | 22'],
  ['ILS RWY 4R APCH IN USE. DEPG RWY 9. RWY 15R ILS OTS', '4R | 9'],
  ['RWY 27 SURFACE WET, RWY 37 IN USE', ' | '],
  ['NOTAMS RWY 09 CLSD RWY 27 IN USE', ' | '],
])('an ATIS that says "%s" names %s', (text, expected) => {
  // The text is cut at its first space and passed as two lines, so a phrase has to be understood
  // across a line end.
  const halves = [text.slice(0, text.indexOf(' ')), text.slice(text.indexOf(' ') + 1)];
  expect(written(parseAtisRunways(halves, null))).toBe(expected);
});

test('an ATIS for one side alone speaks of that side', () => {
  // Nothing says what 27 is for, so it counts for the wanted side alone. In the next text IN USE
  // gives it that side directly.
  expect(written(parseAtisRunways(['RWY 27'], 'arrival'))).toBe('27 | ');
  expect(written(parseAtisRunways(['RWY 27 IN USE'], 'departure'))).toBe(' | 27');
});

// Null means that the text doesn't have this form: the departures come first, or no runway is
// named. The 70 after TL must not be taken for a runway.
test.each([
  ['ARR RWY 25L 25C DEP RWY 18 TL 70', '25L 25C | 18'],
  ['DEP RWY 09 ARR RWY 27', null],
  ['ARR RWY DEP RWY TL 70', null],
])('the form of IVAO: "%s"', (text, expected) => {
  // The 12 in the first line must not turn up among the runways either.
  const runways = parseIvaoAtisRunways(['edgg.ivao.aero/EDDF 12', text]);
  expect(runways && written(runways)).toBe(expected);
});

function atis(callsign: string, code: string | null, text: string): OnlineStation {
  // The const assertion keeps the network and the role as literals, as the station's type needs
  // them.
  const station = { network: 'vatsim', callsign, name: '', frequency: '', role: 'ATIS' } as const;
  return { ...station, atis: { code, lines: [text] } };
}

test('the stations of an airport add up, each with its letter', () => {
  // Neither text says what its runway is for, so only the A or D in the callsign can tell the
  // sides apart.
  const arrival = atis('EGLL_A_ATIS', 'C', 'RWY 27L');
  const departure = atis('EGLL_D_ATIS', 'F', 'RWY 27R');
  const runways = { arrivals: ['27L'], departures: ['27R'], all: ['27L', '27R'], split: true };
  const inUse = { ...runways, arrivalLetter: 'C', departureLetter: 'F' };
  expect(atisRunwaysInUse([arrival, departure])).toEqual(inUse);

  // One station speaks for both sides here, so its letter appears twice and nothing is split.
  expect(atisRunwaysInUse([atis('EDDM_ATIS', 'K', 'RWY 26 IN USE')])).toMatchObject({
    arrivalLetter: 'K',
    departureLetter: 'K',
    split: false,
  });
});

test('runways that the airport does not have give no letter', () => {
  const stations = [
    atis('EDDM_ATIS', 'K', 'RWY 12 IN USE'),
    atis('EDDM_N_ATIS', 'L', 'RWY 26 IN USE'),
  ];
  // The first station names 12, which the check refuses, so the letter comes from the second. When
  // every runway is refused the result is null, and not a record with empty lists.
  expect(atisRunwaysInUse(stations, (runway) => runway === '26')?.arrivalLetter).toBe('L');
  expect(atisRunwaysInUse(stations, () => false)).toBeNull();
});
