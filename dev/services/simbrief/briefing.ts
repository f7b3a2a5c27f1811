/*
 * Plays SimBrief: the pilot's name in the request chooses a briefing or a failure from ANSWERS,
 * and the links in a briefing lead back to routes here that write the plan files. The short hop's
 * briefing is worked out from the planned route, so its times, fuel and weights follow the route's
 * length. The long haul's comes ready from its own module, and planFile tells the two apart by the
 * start of the link.
 */
import { WAYPOINT_TYPES } from '@common/plan/fmsPlan';
import { writeFms1100 } from '@common/plan/writeFms';
import { sampleAirfield } from '../../simulator/world/places';
import { jsonAnswer, type ServiceAnswer, type ServiceRoute, textAnswer } from '../answers';
import { briefedAirport, FILES } from './briefedAirport';
import { longHaulBriefing, longHaulPoints } from './longHaul';
import { planDownloads } from './planDownloads';
import {
  AIRWAY,
  CRUISE_FT,
  destination,
  lengthNm,
  navigationLog,
  origin,
  type PlannedPoint,
  plannedPoints,
  SLOPE_FT_PER_NM,
} from './plannedRoute';

/**
 * Speed, wind and burn are the same along the whole route, so time and fuel are plain multiples of
 * distance.
 */
const SPEED_KT = 440;
const WIND = { direction: 250, speed: 46 };
const BURN_KG_PER_NM = 6.1;
const TAXI_KG = 180;
/**
 * This is the sum of contingency 150, alternate 1500, reserve 1100 and extra 150 in the briefing's
 * fuel, so they have to change together.
 */
const LANDING_KG = 2900;

/**
 * 110 miles at 440 knots take 900 seconds.
 */
const seconds = (distanceNm: number) => Math.round((distanceNm / SPEED_KT) * 3600);
const burnKg = (distanceNm: number) => Math.round(distanceNm * BURN_KG_PER_NM);

/**
 * Works out a row of the log from the distance flown and the distance left. Fuel used includes
 * taxi and fuel on board includes what remains at landing, so the two add up to plan_ramp at each
 * point, give or take a kilogram of rounding.
 */
function navlogFix(point: PlannedPoint, index: number, points: PlannedPoint[]) {
  const { flownNm } = point;
  const leftNm = lengthNm(points) - flownNm;
  // If the slope were 300 ft a mile and the cruise 36,000 ft, the climb would end at 120 miles,
  // and that point itself would still count as climb.
  const isClimbing = flownNm * SLOPE_FT_PER_NM <= CRUISE_FT;
  const isDescending = leftNm * SLOPE_FT_PER_NM < CRUISE_FT;
  // The nearer end of the route sets the height, up to the cruise. On a route too short to reach
  // it, the profile is a peak in the middle, and stage names the climb first where both tests
  // hold.
  const altitudeFt = Math.min(CRUISE_FT, SLOPE_FT_PER_NM * Math.min(flownNm, leftNm));
  return {
    ident: point.id,
    type: point.type,
    via_airway: point.via,
    is_sid_star: 0,
    stage: (isClimbing && 'CLB') || (isDescending && 'DSC') || 'CRZ',
    altitude_feet: Math.round(altitudeFt / 100) * 100,
    pos_lat: point.latitude.toFixed(6),
    pos_long: point.longitude.toFixed(6),
    frequency: point.type === 'vor' ? '113.60' : '',
    distance: Math.round(flownNm - (points[index - 1]?.flownNm ?? 0)),
    wind_dir: WIND.direction,
    wind_spd: WIND.speed,
    wind_component: 28,
    groundspeed: SPEED_KT,
    mach_thousandths: '0.780',
    time_total: seconds(flownNm),
    fuel_totalused: TAXI_KG + burnKg(flownNm),
    fuel_plan_onboard: LANDING_KG + burnKg(leftNm),
    oat: -54,
    oat_isa_dev: 0,
    tropopause_feet: 36_400,
    fir: point.longitude < 10.6 ? 'EKZZ' : 'ESZZ',
    ground_height: 250,
    mora: 2400,
  };
}

/** Each of its lists has one entry, which SimBrief then writes without the list. */
function shortHopBriefing() {
  const points = navigationLog();
  const routeNm = lengthNm(points);
  // Times in the briefing hang on this moment: it was generated 20 minutes ago, departs in an
  // hour, and its SIGMET runs from an hour ago to two hours ahead.
  const now = Math.floor(Date.now() / 1000);
  const tripKg = burnKg(routeNm);
  // 41,200 is est_zfw below, made up of oew 29,500 and payload 11,700. Taxi fuel is burnt before
  // takeoff and so is left out here, though plan_ramp has it.
  const takeoffKg = 41_200 + LANDING_KG + tripKg;
  const runwayWind = { wind_direction: 230, wind_speed: 14 };
  // The request id appears again in the name of the PDF and in the downloads, and runway 22R and
  // 36 in both the airports and the performance data, so these must be kept in step.
  return {
    fetch: { status: 'Success' },
    params: { request_id: '80204417', time_generated: now - 1200, units: 'kgs', airac: '2601' },
    general: {
      icao_airline: 'HVA',
      flight_number: '418',
      initial_altitude: CRUISE_FT,
      route: `HVN ${AIRWAY} NVK`,
      route_distance: Math.round(routeNm),
      avg_wind_dir: WIND.direction,
      avg_wind_spd: WIND.speed,
      avg_wind_comp: 28,
      stepclimb_string: `${origin.icao}/0350`,
      costindex: '30',
      cruise_mach: '0.78',
      cruise_tas: 449,
    },
    times: {
      est_time_enroute: seconds(routeNm),
      est_off: now + 3600,
      est_block: seconds(routeNm) + 1200,
    },
    aircraft: { name: 'Regent 90', reg: 'SE-RGN', icao_code: 'E190' },
    atc: { callsign: 'HVA418', fir_enroute: ['EKZZ', 'ESZZ'] },
    origin: briefedAirport(origin, '22R'),
    destination: briefedAirport(destination, '36'),
    alternate: briefedAirport(sampleAirfield('ESZL'), '19'),
    navlog: { fix: points.map(navlogFix) },
    weights: {
      est_zfw: 41_200,
      max_zfw: 42_600,
      est_tow: takeoffKg,
      max_tow: 50_300,
      est_ldw: takeoffKg - tripKg,
      max_ldw: 44_000,
      oew: 29_500,
      payload: 11_700,
      cargo: 1900,
      pax_count: '98',
    },
    fuel: {
      plan_ramp: TAXI_KG + tripKg + LANDING_KG,
      plan_takeoff: tripKg + LANDING_KG,
      plan_landing: LANDING_KG,
      taxi: TAXI_KG,
      enroute_burn: tripKg,
      contingency: 150,
      alternate_burn: 1500,
      reserve: 1100,
      extra: 150,
    },
    tlr: {
      takeoff: {
        conditions: { planned_runway: '22R', ...runwayWind },
        runway: {
          identifier: '22R',
          speeds_v1: 131,
          speeds_vr: 134,
          speeds_v2: 139,
          flex_temperature: '46',
          flap_setting: '2',
          thrust_setting: 'TO-1',
          length: 3400,
        },
      },
      landing: {
        conditions: { planned_runway: '36', wind_direction: 350, wind_speed: 6, flap_setting: '5' },
        runway: { identifier: '36', length: 3000 },
        distance_dry: { speeds_vref: 128, flap_setting: '5', factored_distance: 1710 },
        distance_wet: { factored_distance: 1965 },
      },
    },
    sigmets: {
      sigmet: {
        id: 'ESZZ-3',
        qualifier: 'SEV',
        hazard: 'ICE',
        fir: 'ESZZ',
        fir_name: 'GÖTALAND',
        text: 'ESZZ SIGMET 3 SEV ICE FCST N OF N5830 FL040/140 MOV E 10KT NC',
        start: now - 3600,
        end: now + 7200,
      },
    },
    files: { directory: FILES, pdf: { link: 'EKZHESZN_PDF_80204417.pdf' }, file: [] },
    fms_downloads: planDownloads('EKZHESZN', '80204417'),
  };
}

function planFile(link: string): string {
  // A link that doesn't start with this pair gets the short hop, whatever its name.
  const isLongHaul = link.startsWith('EKZHKZHH');
  const [points, arrival] = isLongHaul
    ? [longHaulPoints, { icao: 'KZHH', runway: '16' }]
    : [plannedPoints(), { icao: destination.icao, runway: '36' }];
  // In the file, the first and last waypoints carry ADEP and ADES in place of an airway. They are
  // found by id, so the arrival has to be among the points under its ICAO code.
  const ends: Record<string, string> = { [origin.icao]: 'ADEP', [arrival.icao]: 'ADES' };
  const start = { id: origin.icao, type: 'apt' as const, via: '', ...origin.position };
  // An end of the route comes first, then DCT, which the file spells DRCT, and an airway's name
  // passes through unchanged.
  const waypoints = [start, ...points].map(({ id, type, via, latitude, longitude }) => ({
    id,
    type: FILE_TYPES[type],
    via: ends[id] ?? { DCT: 'DRCT' }[via] ?? via,
    altitude: 0,
    latitude,
    longitude,
  }));
  const plan = {
    version: 1100,
    cycle: '2601',
    departure: { icao: origin.icao, runway: '22R' },
    arrival,
    waypoints,
  };
  // Links with _XPN_ are the ones for which the writer is told to go without procedures.
  const hasProcedures = !link.includes('_XPN_');
  return writeFms1100(plan, hasProcedures);
}

/**
 * Declared after planFile, which is fine because planFile runs on a request, when the module has
 * long been loaded.
 */
const FILE_TYPES = {
  apt: WAYPOINT_TYPES.airport,
  vor: WAYPOINT_TYPES.vor,
  wpt: WAYPOINT_TYPES.fix,
  ltlg: WAYPOINT_TYPES.latLon,
};

/** SimBrief's own errors come with an HTTP error, but in the form of a briefing. */
const refusal = (reason: string) => jsonAnswer({ fetch: { status: `Error: ${reason}` } }, 400);

/** What pilots of these names get; every other pilot flies the short hop. */
const ANSWERS: Partial<Record<string, () => ServiceAnswer>> = {
  // The entries are functions, so the times in a briefing are those of the request, not of the
  // start.
  nobody: () => refusal('Unknown UserID'),
  newcomer: () => refusal('No flight plan on file for the specified user'),
  longhaul: () => jsonAnswer(longHaulBriefing()),
  // The spread has to come first, so that the empty objects replace the full ones.
  noalternate: () => jsonAnswer({ ...shortHopBriefing(), alternate: {}, sigmets: {}, tlr: {} }),
  slow: () => ({ ...jsonAnswer(shortHopBriefing()), delayMs: 5000 }),
  // The text breaks off inside a string, so parsing it as JSON fails although it begins like a
  // success.
  broken: () => textAnswer('{"fetch":{"status":"Success"},"params":{"request_id'),
};

/**
 * The user may be given by id or by name, but the query must have exactly this order. A name
 * without an entry in ANSWERS falls through to the short hop.
 */
export const simbriefRoutes: ServiceRoute[] = [
  [
    /^www\.simbrief\.com\/api\/xml\.fetcher\.php\?(?:userid|username)=([^&]+)&json=v2$/,
    (user = '') => ANSWERS[user]?.() ?? jsonAnswer(shortHopBriefing()),
  ],
  [/^www\.simbrief\.com\/ofp\/flightplans\/(.*)\.fms$/, (link = '') => textAnswer(planFile(link))],
  [
    /^www\.simbrief\.com\/ofp\/flightplans\/.*\.xml$/,
    () => textAnswer('<?xml version="1.0"?><OFP />'),
  ],
];
