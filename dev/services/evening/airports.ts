/*
 * Supplies the list of airports and the repeatable random numbers from which the simulated evening
 * is built. The list is parsed once from the text below, and its order matters: users pick
 * airports by index, so moving an entry changes what is drawn for it and for its neighbours.
 */
import type { Position } from '@common/geo/position';

export interface EveningAirport extends Position {
  icao: string;
}

/** By how busy they are when it is evening in Europe. */
const AIRPORTS = `
EGLL 51.47 -0.46, EDDF 50.03 8.57, EHAM 52.31 4.76, EDDM 48.35 11.79, LFPG 49.01 2.55,
LEMD 40.47 -3.56, KJFK 40.64 -73.78, EGKK 51.15 -0.19, LSZH 47.46 8.55, LIRF 41.80 12.24,
EKCH 55.62 12.66, LOWW 48.11 16.57, ENGM 60.20 11.08, ESSA 59.65 17.92, LEBL 41.30 2.08,
EIDW 53.42 -6.27, EBBR 50.90 4.48, LPPT 38.77 -9.13, EPWA 52.17 20.97, EDDB 52.36 13.50,
LTFM 41.26 28.74, OMDB 25.25 55.36, KLAX 33.94 -118.41, KBOS 42.36 -71.01, LIMC 45.63 8.72,
LOWI 47.26 11.34, EGCC 53.35 -2.27, LSGG 46.24 6.11, EDDH 53.63 9.99, EFHK 60.32 24.96,
KATL 33.64 -84.43, KORD 41.98 -87.90, KMIA 25.79 -80.29, LGAV 37.94 23.94, LKPR 50.10 14.26,
LHBP 47.44 19.26, LFMN 43.66 7.22, EGPH 55.95 -3.37, LEPA 39.55 2.74, EDDL 51.29 6.77,
SBGR -23.43 -46.47, KSFO 37.62 -122.38, KDFW 32.90 -97.04, KDCA 38.85 -77.04, KLGA 40.78 -73.87,
CYYZ 43.68 -79.63, KSEA 47.45 -122.31, KDEN 39.86 -104.67, KCLT 35.21 -80.94, KMSP 44.88 -93.22,
LROP 44.57 26.10, LFLL 45.73 5.09, LPMA 32.70 -16.77, BIKF 63.99 -22.61, ENBR 60.29 5.22,
LLBG 32.01 34.89, OTHH 25.27 51.61, VIDP 28.57 77.10, VHHH 22.31 113.91, WSSS 1.36 103.99,
KLAS 36.08 -115.15, KPHX 33.43 -112.01, KMCO 28.43 -81.31, KIAH 29.98 -95.34, CYVR 49.19 -123.18,
CYUL 45.47 -73.74, KPDX 45.59 -122.60, KSAN 32.73 -117.19, KDTW 42.21 -83.35, KSLC 40.79 -111.98,
RJTT 35.55 139.78, RKSI 37.46 126.44, YSSY -33.95 151.18, YMML -37.67 144.84, NZAA -37.01 174.79,
FACT -33.97 18.60, FAOR -26.14 28.25, HECA 30.12 31.41, GMMN 33.37 -7.59, HKJK -1.32 36.93,
SAEZ -34.82 -58.54, SCEL -33.39 -70.79, SKBO 4.70 -74.15, MMMX 19.44 -99.07, SBGL -22.81 -43.25,
VTBS 13.69 100.75, RPLL 14.51 121.02, ZSPD 31.14 121.81, ZBAA 40.08 116.58, RCTP 25.08 121.23,
PANC 61.17 -149.99, PHNL 21.32 -157.92, YBBN -27.38 153.12, YPPH -31.94 115.97, OEJN 21.68 39.16`;

export const EVENING_AIRPORTS: EveningAirport[] = AIRPORTS.split(',').map((line) => {
  // An entry is code, latitude and longitude, parted by single spaces. trim takes away the line
  // break that remains before the first entry of each line.
  const [icao = '', latitude, longitude] = line.trim().split(' ');
  return { icao, latitude: Number(latitude), longitude: Number(longitude) };
});

/** The same number from 0 up to 1 for the same seeds, so that everybody sees one evening. */
export function drawShare(...seeds: number[]): number {
  // The weight grows with the place of a seed, so (1, 2) and (2, 1) give different sums. Adding 1
  // lets a seed of 0 count too: (0, 1) gives 12.9898 + 2 * 78.1898 = 169.3694.
  const mixed = seeds.reduce((sum, seed, index) => sum + (seed + 1) * (12.9898 + 65.2 * index), 0);
  const large = Math.sin(mixed) * 43_758.5453;
  // Subtracting the floor keeps negative values in range as well: -0.25 becomes 0.75.
  return large - Math.floor(large);
}
