import { EVENING_AIRPORTS } from './airports';

export interface NetworkStation {
  callsign: string;
  mhz: number;
}

export interface Broadcast extends NetworkStation {
  letter: string;
  lines: string[];
}

/** Who has the regions: some have a part, some all of it, and two the upper airspace of several. */
const CENTRES =
  `LON_S LON_C LON_N SCO EISN EGGX EDGG EDMM EDMM_ZUG EDWW LFXX LFMM EURM LSAS LOVV EPWW
 LHCC LIRR LECM LPPC ENOR_S EFIN LGGG UUWV NY ZNY_42 BOS DC ATL MIA_E CHI FTW LAX OAK SEA TOR CZQX SBCW
 HKG RJJJ ML-GUN YMMM NZCH
 DEN CLE ABQ JAX SLC HOU`.split(/\s+/);

/** From the tower up and down, as more controllers come. */
const POSITIONS = ['TWR', 'APP', 'GND', 'DEL'];

/** The United States leave out the K. */
const ownName = (icao: string) => icao.replace(/^K/, '');

/** The busier an airport, the more of its positions are taken. */
const staffed = EVENING_AIRPORTS.slice(0, 54).map(({ icao }, index) => ({
  icao,
  positions: POSITIONS.slice(0, 4 - Math.floor(index / 14)),
}));

export const eveningControllers: NetworkStation[] = [
  ...CENTRES.map((name, index) => ({
    callsign: `${name}_${name === 'EGGX' || name === 'CZQX' ? 'FSS' : 'CTR'}`,
    mhz: 124.05 + index / 4,
  })),
  ...staffed.flatMap(({ icao, positions }, index) =>
    positions.map((position, place) => ({
      callsign: `${ownName(icao)}_${position}`,
      mhz: 118.1 + place + index / 40,
    })),
  ),
  ...['EGLL_N_APP', 'EGLL_S_TWR', 'SCT_APP', 'NYL_APP', 'JFK_DEP'].map((callsign, index) => ({
    callsign,
    mhz: 119.725 + index,
  })),
];

export const eveningBroadcasts: Broadcast[] = staffed.slice(0, 48).map(({ icao }, index) => {
  const letter = String.fromCharCode(65 + ((index * 7) % 26));
  return {
    callsign: `${icao}_ATIS`,
    mhz: 121.85 + index / 20,
    letter,
    lines: [`THIS IS ${icao} INFORMATION ${letter}`, 'ARRIVALS AND DEPARTURES AS PUBLISHED'],
  };
});

/** Whose approach controllers have an area: each airport's own, and some for many of them. */
export const APPROACH_AREAS = [
  ...staffed.map(({ icao }) => ({ icao, prefixes: [...new Set([icao, ownName(icao)])] })),
  { icao: 'KSAN', prefixes: ['SCT'] },
];
