/*
 * Answers for the sector data of VATSIM from the sample evening's regions and airports. A client
 * first asks for the map data, whose addresses lead to the region list and its boundaries;
 * approach areas come from a release, reached through a redirect. Region ids tie the text list to
 * the boundary features, so both are written from the same regions.
 */
import type { Position } from '@common/geo/position';
import { globalAirfields } from '../sampleInstallation/airfields/airfields';
import { circle } from '../sampleInstallation/navigation/airspaces';
import { jsonAnswer, type ServiceRoute, textAnswer } from './answers';
import { EVENING_AIRPORTS } from './evening/airports';
import { APPROACH_AREAS } from './evening/controllers';
import { EVENING_REGIONS, regionBoundary, UPPER_REGIONS } from './evening/regions';

/**
 * Goes into the addresses handed out, but the routes accept any commit in its place.
 */
const COMMIT = '4f1c9d7ab2';
const RELEASE = 'v1.4.2';
const FILES = 'https://raw.githubusercontent.com/vatsimnetwork/vatspy-data-project';
const TRACONS = 'https://github.com/vatsimnetwork/simaware-tracon-project/releases/download';
const APPROACH_RADIUS_NM = 28;

function area(ring: Position[], properties: object) {
  // GeoJSON wants longitude first and a ring that ends where it began, so the first position is
  // repeated at the end. An empty ring stays empty.
  const outline = [...ring, ...ring.slice(0, 1)].map(({ latitude, longitude }) => [
    longitude,
    latitude,
  ]);
  return {
    type: 'Feature',
    properties,
    geometry: { type: 'MultiPolygon', coordinates: [[outline]] },
  };
}

const collection = (features: object[]) => jsonAnswer({ type: 'FeatureCollection', features });

/**
 * A region gets one line for each callsign, all with the same boundary id.
 */
const vatspyText = () =>
  [
    '[Countries]',
    'Denmark|EK|Control',
    '',
    '[FIRs]',
    ';ICAO|NAME|CALLSIGN PREFIX|FIR BOUNDARY',
    ...EVENING_REGIONS.flatMap(({ id, icao, name, callsigns }) =>
      callsigns.map((callsign) => `${icao}|${name}|${callsign}|${id}`),
    ),
    '',
    '[UIRs]',
    ...UPPER_REGIONS,
    '',
  ].join('\r\n');

/** This project writes its numbers as texts. */
const boundaries = () =>
  collection(
    EVENING_REGIONS.map((region) =>
      area(regionBoundary(region), {
        id: region.id,
        oceanic: '0',
        label_lon: String(region.middle[0]),
        label_lat: String(region.middle[1]),
      }),
    ),
  );

/**
 * Takes airfields that have an approach frequency, then the evening's approach areas.
 */
const tracons = () =>
  collection([
    ...globalAirfields
      .filter(({ frequencies }) => frequencies.some(({ use }) => use === 'approach'))
      .map(({ icao, metadata, position }) =>
        approachArea(position, icao, `${metadata.city} Approach`, [icao]),
      ),
    ...APPROACH_AREAS.flatMap(({ icao, prefixes }) => {
      const airport = EVENING_AIRPORTS.find((one) => one.icao === icao);
      // The first prefix serves as id, and the airport's code does where there is none.
      const [id = icao] = prefixes;
      // An area whose airport is not among the evening's is left out.
      return airport ? [approachArea(airport, id, `${id} Approach`, prefixes)] : [];
    }),
  ]);

const approachArea = (middle: Position, id: string, name: string, prefix: string[]) =>
  area(circle(middle, APPROACH_RADIUS_NM), { id, name, prefix });

/**
 * The redirect's target contains "/releases/download/", which the "latest" pattern does not match,
 * so the second request reaches the boundaries and not the redirect again.
 */
export const vatsimSectorRoutes: ServiceRoute[] = [
  [
    /^api\.vatsim\.net\/api\/map_data\/$/,
    () =>
      jsonAnswer({
        current_commit_hash: COMMIT,
        vatspy_dat_url: `${FILES}/${COMMIT}/VATSpy.dat`,
        fir_boundaries_geojson_url: `${FILES}/${COMMIT}/Boundaries.geojson`,
      }),
  ],
  [/^raw\.githubusercontent\.com\/.*\/VATSpy\.dat$/, () => textAnswer(vatspyText())],
  [/^raw\.githubusercontent\.com\/.*\/Boundaries\.geojson$/, boundaries],
  [
    /^github\.com\/.*\/releases\/latest\/download\/(.*)$/,
    (file) => ({
      status: 302,
      location: `${TRACONS}/${RELEASE}/${file}`,
      type: 'text/plain',
      content: '',
    }),
  ],
  [/^github\.com\/.*\/releases\/download\/.*\/TRACONBoundaries\.geojson$/, tracons],
];
