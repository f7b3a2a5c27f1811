/*
 * Makes one sample flight plan in SimBrief's shape from a hand-written table of fixes. The table
 * feeds longHaulPoints, which keeps only where the flight goes, and navigationLog, which measures
 * the legs and works out time, fuel and wind at each fix. longHaulBriefing takes the route length
 * from that log for its own trip fuel, times and weights, so the totals agree with the last fix.
 * The clock is read on each call, so the times move with the present, while distances depend on
 * the table and the origin's position alone.
 */
import { greatCircleNm } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import { sampleAirfield } from '../../simulator/world/places';
import { briefedAirport, FILES, notice } from './briefedAirport';
import { planDownloads } from './planDownloads';

/** Across the ocean, with steps on the way, and with lists of several where others have one. */
const origin = sampleAirfield('EKZH');
/**
 * The inland alternate copies everything but code, name and position from this airport, so a
 * change to its other fields shows there too.
 */
const destination = sampleAirfield('KZHH');

/** The sample installation has one airport only on that side. */
const inland = {
  ...destination,
  icao: 'KZYR',
  name: 'Yarrow Field',
  position: { latitude: 44.81, longitude: -71.2 },
};

/**
 * navigationLog tells departure and arrival fixes by comparing their via with SID and STAR, so the
 * rows have to use these same constants.
 */
const SID = 'KLIT1A';
const STAR = 'HALD2B';

/**
 * The via is how the flight reaches a point, not how it leaves it: SULEN has N605 and RONAK after
 * it has DCT, which the route text gives as "N605 SULEN DCT RONAK".
 */
type Row = [
  id: string,
  type: 'apt' | 'vor' | 'wpt' | 'ltlg',
  via: string,
  latitude: number,
  longitude: number,
  altitudeFt: number,
  stage: 'CLB' | 'CRZ' | 'DSC',
  fir: string,
];

/**
 * Rows stand in the order of flight, since each leg is measured from the row before. The origin
 * has no row, but the destination is the last one, so the final leg counts toward the route
 * length. The route text and the list of regions in longHaulBriefing are written by hand and have
 * to follow changes made here.
 */
const ROWS: Row[] = [
  ['HAVDO', 'wpt', SID, 56.61, 9.06, 9_000, 'CLB', 'EKZZ'],
  ['KLT', 'vor', SID, 56.97, 8.41, 15_800, 'CLB', 'EKZZ'],
  ['TOC', 'ltlg', 'N605', 57.62, 5.64, 34_000, 'CLB', 'ENZZ'],
  ['VESTA', 'wpt', 'N605', 58.12, 3.2, 34_000, 'CRZ', 'ENZZ'],
  ['SULEN', 'wpt', 'N605', 58.94, -1.4, 34_000, 'CRZ', 'EGZZ'],
  ['RONAK', 'wpt', 'DCT', 59.35, -6.1, 34_000, 'CRZ', 'EGZZ'],
  ['BALIX', 'wpt', 'DCT', 59.5, -10, 36_000, 'CRZ', 'EGZZ'],
  ['5920N', 'ltlg', 'NATB', 59, -20, 36_000, 'CRZ', 'BIZZ'],
  ['5830N', 'ltlg', 'NATB', 58, -30, 36_000, 'CRZ', 'BIZZ'],
  ['5640N', 'ltlg', 'NATB', 56, -40, 38_000, 'CRZ', 'CZZX'],
  ['5350N', 'ltlg', 'NATB', 53, -50, 38_000, 'CRZ', 'CZZX'],
  ['NEEKO', 'wpt', 'NATB', 51.3, -55.1, 38_000, 'CRZ', 'CZZX'],
  ['GULFO', 'wpt', 'N184A', 49.2, -60.2, 39_000, 'CRZ', 'CZZM'],
  ['ACADI', 'wpt', 'N184A', 46.9, -65, 39_000, 'CRZ', 'CZZM'],
  ['TOD', 'ltlg', 'N184A', 46.15, -66.7, 39_000, 'CRZ', 'CZZM'],
  ['BANGR', 'wpt', STAR, 45.2, -68.6, 20_500, 'DSC', 'KZZB'],
  ['HLD', 'vor', STAR, 44.86, -70.05, 7_000, 'DSC', 'KZZB'],
  ['KZHH', 'apt', STAR, 44.42, -69.62, 212, 'DSC', 'KZZB'],
];

/**
 * Times are worked out with this speed over the whole route, even at fixes below 10,000 ft that
 * show a ground speed of 268.
 */
const GROUND_SPEED_KT = 438;
/**
 * The base for each fix: at 34,000 ft the speed becomes 41 + 17 = 58, and at longitude -60.2 the
 * direction becomes 272 + 15 = 287.
 */
const WIND = { direction: 272, speed: 41 };
const BURN_LB_PER_NM = 27.4;
/**
 * Equals the contingency, alternate, reserve and extra fuel of the briefing: 4,300 + 7,200 + 6,100
 * + 4,200 = 21,800. Those four are fixed texts, so change them together with this.
 */
const LANDING_LB = 21_800;
/**
 * Counts as used before the first leg, and is part of the ramp fuel but not of the takeoff weight.
 */
const TAXI_LB = 900;

interface FlownPoint extends Position {
  id: string;
  /**
   * Taken from the row's second place, so a kind of point added there is allowed here as well.
   */
  type: Row[1];
  via: string;
}

/**
 * Altitude, stage and region are left out; order and number of the points stay those of the table.
 */
export const longHaulPoints: FlownPoint[] = ROWS.map(([id, type, via, latitude, longitude]) => ({
  id,
  type,
  via,
  latitude,
  longitude,
}));

function navigationLog() {
  // Moves along as the rows are mapped, starting at the origin so that the first leg leads from
  // there to HAVDO.
  let last: Position = origin.position;
  const legs = ROWS.map((row) => {
    const place = { latitude: row[3], longitude: row[4] };
    // Rounded for each leg, before anything is summed, because the log shows whole miles.
    const lengthNm = Math.round(greatCircleNm(last, place));
    last = place;
    return { row, lengthNm };
  });
  // The sum of the rounded legs, so that the distances shown add up to the route length exactly.
  // Two legs of 10.4 NM give 20, where rounding their sum would give 21.
  const routeNm = legs.reduce((sum, { lengthNm }) => sum + lengthNm, 0);
  let flownNm = 0;
  const fix = legs.map(({ row, lengthNm }) => {
    const [id, type, via, latitude, longitude, altitudeFt, stage, fir] = row;
    // Added before the fix is written, so time and fuel are those on reaching it. After 1,000 NM
    // that is 8,219 seconds and 900 + 27,400 = 28,300 lb used. At the last fix flownNm equals
    // routeNm, which leaves exactly the landing fuel on board.
    flownNm += lengthNm;
    return {
      ident: id,
      type,
      via_airway: via,
      is_sid_star: via === SID || via === STAR ? '1' : '0',
      stage,
      altitude_feet: String(altitudeFt),
      pos_lat: latitude.toFixed(6),
      pos_long: longitude.toFixed(6),
      frequency: type === 'vor' ? '114.80' : '',
      distance: String(lengthNm),
      wind_dir: String(WIND.direction - Math.round(longitude / 4)),
      wind_spd: String(WIND.speed + Math.round(altitudeFt / 2000)),
      wind_component: String(-Math.round(altitudeFt / 900)),
      groundspeed: String(altitudeFt < 10_000 ? 268 : GROUND_SPEED_KT),
      mach_thousandths: altitudeFt < 10_000 ? '0.420' : '0.820',
      time_total: String(Math.round((flownNm / GROUND_SPEED_KT) * 3600)),
      fuel_totalused: String(TAXI_LB + Math.round(flownNm * BURN_LB_PER_NM)),
      fuel_plan_onboard: String(LANDING_LB + Math.round((routeNm - flownNm) * BURN_LB_PER_NM)),
      oat: String(Math.max(-57, 15 - Math.round(altitudeFt / 500))),
      oat_isa_dev: longitude < -30 ? '4' : '-3',
      tropopause_feet: '35800',
      fir,
      ground_height: longitude < 8 && longitude > -58 ? '0' : '640',
      mora: longitude < 8 && longitude > -58 ? '' : '4300',
    };
  });
  return { fix, routeNm };
}

/**
 * An empty flex temperature means full thrust: runway 22L gets TOGA, and 22R with '46' gets FLEX.
 * The speeds are the same for both.
 */
const runway = (identifier: string, length: number, flexTemperature: string) => ({
  identifier,
  speeds_v1: '148',
  speeds_vr: '153',
  speeds_v2: '159',
  flex_temperature: flexTemperature,
  flap_setting: '1+F',
  thrust_setting: flexTemperature ? 'FLEX' : 'TOGA',
  length: String(length),
});

/**
 * Valid from half an hour ago until three and a half hours ahead, so it is in force whenever the
 * briefing is fetched. The id joins region and hazard, so a second warning of the same hazard in
 * one region would repeat it. The qualifier may be empty, as for volcanic ash.
 */
const sigmet = (fir: string, qualifier: string, hazard: string, text: string) => {
  const now = Math.floor(Date.now() / 1000);
  return {
    id: `${fir}-${hazard}`,
    qualifier,
    hazard,
    fir,
    fir_name: `${fir} OCEANIC`,
    text: `${fir} SIGMET ${text}`,
    start: String(now - 1800),
    end: String(now + 12_600),
  };
};

export function longHaulBriefing() {
  const now = Math.floor(Date.now() / 1000);
  const { fix, routeNm } = navigationLog();
  // The same product that the log has at its last fix, so enroute_burn is that fix's
  // fuel_totalused less the taxi fuel. A route of 3,000 NM would burn 82,200 lb.
  const tripLb = Math.round(routeNm * BURN_LB_PER_NM);
  // Worked out as time_total is at the last fix, so both give the same number of seconds.
  const seconds = Math.round((routeNm / GROUND_SPEED_KT) * 3600);
  // The first number is est_zfw, which stands below as a text and has to change with it; it is
  // also oew plus payload, 273,400 + 74,500. Taking the trip fuel off again gives a landing weight
  // of 369,700 lb whatever the route length, under the maximum of 380,000.
  const takeoffLb = 347_900 + LANDING_LB + tripLb;
  // Numbers go out as texts, in pounds where they are weights. est_off is a moment in Unix
  // seconds, whereas est_time_enroute and est_block are durations, the latter half an hour longer.
  return {
    fetch: { status: 'Success' },
    params: {
      request_id: '80311902',
      time_generated: String(now - 9000),
      units: 'lbs',
      airac: '2601',
    },
    general: {
      icao_airline: 'HVA',
      flight_number: '61',
      initial_altitude: '34000',
      route: `${SID} KLT N605 SULEN DCT RONAK DCT BALIX NATB NEEKO N184A ACADI ${STAR}`,
      route_distance: String(routeNm),
      avg_wind_dir: String(WIND.direction),
      avg_wind_spd: String(WIND.speed),
      avg_wind_comp: '-38',
      sid_ident: SID,
      sid_trans: 'KLT',
      star_ident: STAR,
      star_trans: 'BANGR',
      // The last begins between two fixes.
      stepclimb_string: 'EKZH/0340/BALIX/0360/5640N/0380/4963N/0390',
      costindex: '45',
      cruise_mach: '0.82',
      cruise_tas: '472',
    },
    times: {
      est_time_enroute: String(seconds),
      est_off: String(now + 5400),
      est_block: String(seconds + 1800),
    },
    aircraft: { name: 'Meridian 330-300', reg: 'SE-LHA', icao_code: 'A333' },
    atc: {
      callsign: 'HVA61',
      fir_enroute: ['EKZZ', 'ENZZ', 'EGZZ', 'BIZZ', 'CZZX', 'CZZM', 'KZZB'],
    },
    origin: {
      ...briefedAirport(origin, '22R'),
      notam: [
        notice('B0142/26', 'Taxiway', 'TAXIWAY B CLOSED DUE TO WORK IN PROGRESS', 12),
        notice('B0151/26', 'Runway', 'RWY 04L/22R CLSD DAILY 2300-0500 FOR MAINTENANCE', 3),
        notice(
          'B0160/26',
          'Obstacle',
          'CRANE ERECTED 1.2NM SOUTH OF THE AERODROME REFERENCE POINT, MAX ELEVATION 412FT AMSL, LIT AT NIGHT. PILOTS ARE TO EXPECT FURTHER CRANES IN THE SAME AREA',
          40,
        ),
      ],
    },
    destination: {
      ...briefedAirport(destination, '16'),
      trans_level: '180',
      notam: [
        notice('A0031/26', 'ILS', 'ILS RWY 16 GLIDE PATH UNSERVICEABLE', 5),
        notice('A0033/26', 'Apron', 'STANDS 3 AND 4 NOT AVAILABLE'),
      ],
    },
    alternate: [briefedAirport(inland, '15'), briefedAirport(sampleAirfield('EKZS'), '27')],
    etops: { rule: '120', suitable_airport: [{ icao_code: 'BIZK' }, { icao_code: 'CZYR' }] },
    navlog: { fix },
    weights: {
      est_zfw: '347900',
      max_zfw: '385800',
      est_tow: String(takeoffLb),
      max_tow: '513700',
      est_ldw: String(takeoffLb - tripLb),
      max_ldw: '380000',
      oew: '273400',
      payload: '74500',
      cargo: '19100',
      pax_count: '277',
    },
    fuel: {
      plan_ramp: String(TAXI_LB + tripLb + LANDING_LB),
      plan_takeoff: String(tripLb + LANDING_LB),
      plan_landing: String(LANDING_LB),
      taxi: String(TAXI_LB),
      enroute_burn: String(tripLb),
      contingency: '4300',
      alternate_burn: '7200',
      reserve: '6100',
      extra: '4200',
    },
    tlr: {
      takeoff: {
        conditions: { planned_runway: '22R', wind_direction: '230', wind_speed: '14' },
        runway: [runway('22L', 2800, ''), runway('22R', 3400, '46')],
      },
      landing: {
        conditions: {
          planned_runway: '16',
          wind_direction: '170',
          wind_speed: '8',
          flap_setting: 'FULL',
        },
        runway: [
          { identifier: '16', length: '2200' },
          { identifier: '34', length: '2200' },
        ],
        distance_dry: { speeds_vref: '139', flap_setting: 'FULL', factored_distance: '1920' },
        distance_wet: { factored_distance: '2205' },
      },
    },
    sigmets: {
      sigmet: [
        sigmet('EGZZ', 'SEV', 'TURB', 'SEV TURB FCST N5800 W00200 - N6000 W01000 FL300/390 MOV E'),
        sigmet('CZZX', 'EMBD', 'TS', 'EMBD TS OBS WI 60NM OF N5230 W05130 TOP FL380 NC'),
        sigmet('BIZZ', '', 'VA CLD', 'VA ERUPTION MT HEKLUFELL VA CLD EST SFC/FL180 MOV SE 15KT'),
      ],
    },
    files: { directory: FILES, pdf: { link: 'EKZHKZHH_PDF_80311902.pdf' }, file: [] },
    fms_downloads: planDownloads('EKZHKZHH', '80311902'),
  };
}
