/*
 * Serves reports, forecasts and winds aloft for several weather services. Reports and forecasts
 * share one table of weather by airport, and the time of the request supplies their times, so they
 * look freshly issued. Winds come from a formula instead and exist for any place. metar and taf
 * expect an airport of the table; reportOf checks that before it calls them.
 */
import { jsonAnswer, type ServiceRoute, textAnswer } from './answers';
import { EVENING_WEATHER } from './evening/weather';

/** The weather at each airport of the sample installation, at some that it lacks, and at large ones. */
const WEATHER: Record<string, string> = {
  EKZH: '05014KT 9999 FEW025 SCT040 12/07 Q1013',
  EKZV: '25018G30KT 9999 -RA SCT014 BKN025 10/08 Q1009',
  EKZK: '24016KT CAVOK 13/06 Q1012',
  EKZS: '23009KT 9999 SCT035 12/07 Q1012',
  ESZN: '35006KT 1500 -SN BKN006 OVC012 M02/M03 Q1004',
  ESZL: '21003KT 0300 FG VV001 05/05 Q1015',
  ESZR: '27024G41KT 9999 +TSRA SCT020CB BKN030 13/11 Q1002',
  ESZA: '33004KT 4000 BR BKN009 04/03 Q1011',
  EKZQ: '25012KT 9999 BKN015 11/08 Q1012',
  KZHH: '17008KT 10SM FEW050 18/11 A2992',
  KZYR: '16011KT 6SM BR BKN018 15/13 A2990',
  ...EVENING_WEATHER,
};

const HALF_HOUR_MS = 30 * 60 * 1000;
const HOUR_MS = 2 * HALF_HOUR_MS;
/**
 * Matches at the end of a report only, so these two groups have to come last in the table.
 * "24016KT CAVOK 13/06 Q1012" becomes "24016KT CAVOK".
 */
const TEMPERATURE_AND_PRESSURE = / M?\d\d\/M?\d\d [QA]\d{4}$/;

/** Day, hour and minute as reports have them. */
const reportTime = (time: number) =>
  new Date(time).toISOString().replace(/^.{8}(\d\d)T(\d\d):(\d\d).*/, '$1$2$3Z');

/** Stations report at the hour and the half. */
export const metar = (icao: string): string =>
  `${icao} ${reportTime(Math.floor(Date.now() / HALF_HOUR_MS) * HALF_HOUR_MS)} ${WEATHER[icao]}`;

export function taf(icao: string): string {
  const issued = Math.floor(Date.now() / HOUR_MS) * HOUR_MS;
  // Day and hour only. Issued on the 12th at 14:00, a forecast runs from 1215 to 1315, since
  // hour(25) falls on the next day.
  const hour = (ahead: number) => reportTime(issued + ahead * HOUR_MS).slice(0, 4);
  const weather = WEATHER[icao]?.replace(TEMPERATURE_AND_PRESSURE, '');
  return [
    `TAF ${icao} ${reportTime(issued)} ${hour(1)}/${hour(25)} ${weather}`,
    `  TEMPO ${hour(6)}/${hour(12)} 4000 SHRA BKN012`,
    `  BECMG ${hour(14)}/${hour(16)} 27010KT 9999 SCT030`,
  ].join('\n');
}

/** Where no station reports, there is no content. */
const reportOf = (write: (icao: string) => string) => (icao: string) =>
  icao in WEATHER ? textAnswer(`${write(icao)}\n`) : { ...textAnswer(''), status: 204 };

const HOURS = 48;

/** A westerly that grows with height and toward the north. */
function windForecast(latitude: number, longitude: number, series: string[]) {
  // Midnight in UTC, from which the series runs on for 48 hours.
  const today = Math.floor(Date.now() / (24 * HOUR_MS)) * 24 * HOUR_MS;
  const hours = Array.from({ length: HOURS }, (_, hour) => hour);
  const windOf = (name: string, hour: number): number => {
    // The pressure level is the first number in the series' name, such as 850 in
    // "wind_speed_850hPa".
    const level = Number(/\d+/.exec(name)?.[0]);
    // The remainder keeps its sign, so western longitudes can turn the wind below 250: at -60 and
    // hour 0 it is 250 - 20 = 230.
    if (name.includes('direction')) return 250 + ((hour + Math.round(longitude)) % 40);
    // At 300 hPa, latitude 56 and hour 0 this is 70 + 14 + 0 = 84.
    return Math.round((1000 - level) / 10 + latitude / 4 + (hour % 12));
  };
  return {
    latitude,
    longitude,
    hourly: {
      time: hours.map((hour) => new Date(today + hour * HOUR_MS).toISOString().slice(0, 16)),
      ...Object.fromEntries(series.map((name) => [name, hours.map((hour) => windOf(name, hour))])),
    },
  };
}

export const weatherRoutes: ServiceRoute[] = [
  [/^aviationweather\.gov\/api\/data\/metar\?ids=(\w+)&/, reportOf(metar)],
  [/^aviationweather\.gov\/api\/data\/taf\?ids=(\w+)&/, reportOf(taf)],
  [
    /^metar\.vatsim\.net\/metar\.php\?id=all$/,
    () => textAnswer(Object.keys(WEATHER).map(metar).join('\n')),
  ],
  [/^metar\.vatsim\.net\/(\w+)$/, reportOf(metar)],
  [
    /^api\.open-meteo\.com\/v1\/forecast\?(.*)$/,
    (query = '') => {
      // A parameter that is missing gives an empty list.
      const listOf = (name: string) => new URLSearchParams(query).get(name)?.split(',') ?? [];
      const longitudes = listOf('longitude');
      // Latitudes and longitudes belong together by their place in the lists.
      const places = listOf('latitude').map((latitude, index) =>
        windForecast(Number(latitude), Number(longitudes[index]), listOf('hourly')),
      );
      // A single place is answered as a plain object, several as a list.
      return jsonAnswer(places.length === 1 ? places[0] : places);
    },
  ],
];
