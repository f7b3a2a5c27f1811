/*
 * Plays two online networks, VATSIM and IVAO, from one set of flights and stations. flights works
 * out the traffic from the clock at each request, while controllers and broadcasts are built once
 * on loading. The vatsim and ivao functions then put the same data into the form of each network,
 * so a change to the shared lists shows in both feeds.
 */
import type { IvaoFeed, IvaoPilot, IvaoStation } from '@common/feeds/ivaoFeed';
import type { VatsimAtis, VatsimFeed, VatsimPilot } from '@common/feeds/vatsimFeed';
import { CENTRES } from '../sampleInstallation/navigation/controllers';
import { findAirfield } from '../simulator/world/places';
import { enRoute, type FlightLine } from '../simulator/world/traffic';
import { jsonAnswer, type ServiceRoute } from './answers';
import {
  type Broadcast,
  eveningBroadcasts,
  eveningControllers,
  type NetworkStation,
} from './evening/controllers';
import { eveningFlights, type NetworkFlight } from './evening/pilots';

/**
 * The route DCT also helps to decide the flight rules, so a low flight with a written route counts
 * as IFR.
 */
const FLIGHTS: [line: FlightLine, route: string][] = [
  [['SAS1427', 'A20N', 'EKZH', 'ESZN', 35_000, 445], 'N0445F350 HVN UL20 NVK'],
  [['NAX3612', 'B738', 'ESZL', 'EKZH', 28_000, 430], 'LBG UM31 HVN'],
  [['FIN71C', 'A321', 'ESZN', 'EKZV', 36_000, 450], 'NVK/N0450F360 UL20 HVN N45 VBY'],
  [['DLH9K', 'CRJ9', 'EKZV', 'ESZR', 33_000, 425], 'VBY M31 RVN'],
  [['HVA204', 'AT76', 'ESZR', 'ESZL', 17_000, 265], '+RVN M31 LBG'],
  [['KLM28P', 'E190', 'ESZN', 'ESZR', 25_000, 400], 'NVK T7 RVN'],
  [['DAL218', 'A333', 'EKZH', 'KZHH', 38_000, 475], 'DCT'],
  [['SEKLA', 'C172', 'ESZA', 'ESZL', 4500, 105], 'DCT'],
  [['OYPHK', 'SR22', 'EKZK', 'EKZV', 5500, 165], 'DCT'],
];

/** Who is online, and where. Each flight starts anew when it has arrived. */
function flights() {
  // Taken once, so that the sample flights and the evening ones are placed at the same moment.
  const seconds = Date.now() / 1000;
  const sampleFlights = FLIGHTS.map(([line, route], index): NetworkFlight => {
    const [, , departure, arrival, cruiseFt] = line;
    // Both conditions must hold: SEKLA flies DCT at 4500 ft and is V, but DAL218, also DCT,
    // cruises at 38,000 ft and is I.
    const flightRules = route === 'DCT' && cruiseFt < 10_000 ? 'V' : 'I';
    const plan = { departure, arrival, level: String(cruiseFt), route, flightRules } as const;
    return { ...enRoute(line, index, seconds), ...plan };
  });
  // Ids follow the place in the joined list, so SAS1427 is 1,400,000 in both feeds. A new sample
  // flight moves the ids of the evening flights, which come after.
  return [...sampleFlights, ...eveningFlights(seconds)].map((flight, index) => ({
    ...flight,
    id: 1_400_000 + index,
  }));
}
type Flight = ReturnType<typeof flights>[number];

/**
 * A position must be a key of SUFFIXES, or the callsign ends in "undefined". Null in the last
 * place means that the airport has no broadcast of its own here.
 */
const STAFFED: [icao: string, positions: string[], atis: [letter: string, text: string] | null][] =
  [
    [
      'EKZH',
      ['delivery', 'ground', 'tower', 'approach'],
      ['K', 'ARR RWY 22L DEP RWY 22R. WIND 230 DEGREES 14 KNOTS. QNH 1013'],
    ],
    ['ESZN', ['tower', 'approach'], ['C', 'RWY 36 IN USE. BRAKING ACTION MEDIUM. QNH 1004']],
    ['EKZV', ['tower'], null],
  ];
const SUFFIXES: Record<string, string> = {
  delivery: 'DEL',
  ground: 'GND',
  tower: 'TWR',
  approach: 'APP',
};

/**
 * An unknown airfield, or one without a frequency for this use, gets 122.8 instead of an error.
 */
const frequencyOf = (icao: string, position: string): number =>
  findAirfield(icao)?.frequencies.find(({ use }) => use === position)?.mhz ?? 122.8;

/**
 * Of the centres just the first is staffed, on the first of its frequencies, or on 0 if it has
 * none.
 */
const controllers: NetworkStation[] = [
  ...STAFFED.flatMap(([icao, positions]) =>
    positions.map((position) => ({
      callsign: `${icao}_${SUFFIXES[position]}`,
      mhz: frequencyOf(icao, position),
    })),
  ),
  ...CENTRES.slice(0, 1).map(({ facilityId, mhz: [mhz = 0] }) => ({
    callsign: `${facilityId}_CTR`,
    mhz,
  })),
  ...eveningControllers,
];

/**
 * flatMap lets an airport without a broadcast drop out by returning an empty list, as EKZV does.
 * The others get a spoken heading before their text, with the city in capitals and the letter, as
 * in "INFORMATION K".
 */
const sampleBroadcasts = STAFFED.flatMap(([icao, , atis]): Broadcast[] => {
  if (!atis) return [];
  const [letter, text] = atis;
  const name = findAirfield(icao)?.metadata.city;
  const lines = [`${String(name).toUpperCase()} INFORMATION ${letter}`, text];
  return [{ callsign: `${icao}_ATIS`, mhz: frequencyOf(icao, 'atis'), letter, lines }];
});

/**
 * The sample broadcasts come first, and ivaoStation takes the first match, so they win over an
 * evening broadcast of the same airport.
 */
const broadcasts = [...sampleBroadcasts, ...eveningBroadcasts];

/**
 * VATSIM writes a frequency as text with three decimals, so 122.8 becomes "122.800". Stations
 * share one cid, which therefore can't tell them apart.
 */
const vatsimStation = ({ callsign, mhz }: NetworkStation) => ({
  cid: 1_300_000,
  name: 'Sample Controller',
  callsign,
  frequency: mhz.toFixed(3),
});

/**
 * The spread of the position supplies the coordinates. The transponder code is text here but a
 * number in ivaoPilot.
 */
const vatsimPilot = (flight: Flight): VatsimPilot => ({
  cid: flight.id,
  callsign: flight.callsign,
  name: 'Sample Pilot',
  ...flight.position,
  altitude: Math.round(flight.altitudeFt),
  groundspeed: flight.speedKt,
  heading: Math.round(flight.headingDeg),
  transponder: '2000',
  flight_plan: {
    flight_rules: flight.flightRules,
    aircraft_short: flight.icaoType,
    departure: flight.departure,
    arrival: flight.arrival,
    alternate: '',
    altitude: flight.level,
    route: flight.route,
  },
});

/**
 * A broadcast is a station with two fields more, so it goes through vatsimStation as well and is
 * listed apart from the controllers.
 */
const vatsimFeed = (): VatsimFeed => ({
  general: { version: 3, update_timestamp: new Date().toISOString() },
  pilots: flights().map(vatsimPilot),
  controllers: controllers.map(vatsimStation),
  atis: broadcasts.map(
    (station): VatsimAtis => ({
      ...vatsimStation(station),
      atis_code: station.letter,
      text_atis: station.lines,
    }),
  ),
  prefiles: [],
});

/**
 * The counterpart of vatsimPilot under IVAO's names. A flight counts as on the ground when its
 * speed is exactly 0, and the alternate is the departure airport, where VATSIM's is left empty.
 */
const ivaoPilot = (flight: Flight): IvaoPilot => ({
  id: flight.id,
  callsign: flight.callsign,
  lastTrack: {
    ...flight.position,
    altitude: Math.round(flight.altitudeFt),
    groundSpeed: flight.speedKt,
    heading: Math.round(flight.headingDeg),
    transponder: 2000,
    onGround: flight.speedKt === 0,
  },
  flightPlan: {
    flightRules: flight.flightRules,
    aircraftId: flight.icaoType,
    departureId: flight.departure,
    arrivalId: flight.arrival,
    alternativeId: flight.departure,
    level: flight.level,
    route: flight.route,
  },
});

/** This network has no stations for the broadcasts: the tower sends them. */
const ivaoStation = ({ callsign, mhz }: NetworkStation): IvaoStation => {
  const icao = callsign.split('_')[0];
  // The underscore keeps the match to the whole code. EKZH_TWR thus finds EKZH_ATIS and carries
  // its lines, while EKZH_GND finds it too but gets null below, as it is no tower.
  const broadcast = broadcasts.find((station) => station.callsign.startsWith(`${icao}_`));
  return {
    callsign,
    atcSession: { frequency: mhz },
    atis:
      broadcast && callsign.endsWith('_TWR')
        ? { lines: broadcast.lines, revision: broadcast.letter }
        : null,
  };
};

const ivaoFeed = (): IvaoFeed => ({
  clients: { pilots: flights().map(ivaoPilot), atcs: controllers.map(ivaoStation) },
});

/**
 * Each answer is built on request, so flights have moved between two calls.
 */
export const onlineNetworkRoutes: ServiceRoute[] = [
  [/^data\.vatsim\.net\/v3\/vatsim-data\.json$/, () => jsonAnswer(vatsimFeed())],
  [/^api\.ivao\.aero\/v2\/tracker\/whazzup$/, () => jsonAnswer(ivaoFeed())],
];
