import { FILES } from './briefedAirport';

/** SimBrief's own names. */
const FORMATS: [key: string, name: string, extension: string][] = [
  ['xpe', 'X-Plane 11/12', 'fms'],
  ['xpn', 'X-Plane 11/12 without SID and STAR', 'fms'],
  ['tfd', 'TFDi Design 717', 'xml'],
  ['zbo', 'Telvar', 'xml'],
  ['ffa', 'FlightFactor A320', 'xml'],
  ['psx', 'Aerowinx PSX', 'xml'],
  ['mjc', 'Majestic Q400', 'xml'],
  ['sfp', 'Squawkbox', 'xml'],
  ['pdf', 'PDF', 'pdf'],
];

/** Every plan comes as a file of each format. */
export const planDownloads = (flight: string, request: string) => ({
  directory: FILES,
  ...Object.fromEntries(
    FORMATS.map(([key, name, extension]) => [
      key,
      { name, link: `${flight}_${key.toUpperCase()}_${request}.${extension}` },
    ]),
  ),
});
