import type { Position } from '@common/geo/position';
import { globalAirfields } from '../sampleInstallation/airfields/airfields';
import { circle } from '../sampleInstallation/navigation/airspaces';
import { CENTRES } from '../sampleInstallation/navigation/controllers';
import { jsonAnswer, type ServiceRoute, textAnswer } from './answers';

const COMMIT = '4f1c9d7ab2';
const RELEASE = 'v1.4.2';
const FILES = 'https://raw.githubusercontent.com/vatsimnetwork/vatspy-data-project';
const TRACONS = 'https://github.com/vatsimnetwork/simaware-tracon-project/releases/download';
const APPROACH_RADIUS_NM = 28;

function area(ring: Position[], properties: object) {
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

const centres = CENTRES.map(({ facilityId, name, ring = [] }) => ({ id: facilityId, name, ring }));

const vatspyText = () =>
  [
    '[Countries]',
    'Denmark|EK|Control',
    '',
    '[FIRs]',
    ';ICAO|NAME|CALLSIGN PREFIX|FIR BOUNDARY',
    ...centres.map(({ id, name }) => `${id}|${name}||${id}`),
    '',
    '[UIRs]',
    '',
  ].join('\r\n');

/** This project writes its numbers as texts. */
const boundaries = () =>
  collection(
    centres.map(({ id, ring }) =>
      area(ring, {
        id,
        oceanic: '0',
        label_lon: String(average(ring.map(({ longitude }) => longitude))),
        label_lat: String(average(ring.map(({ latitude }) => latitude))),
      }),
    ),
  );

const average = (values: number[]) => values.reduce((sum, value) => sum + value, 0) / values.length;

const tracons = () =>
  collection(
    globalAirfields
      .filter(({ frequencies }) => frequencies.some(({ use }) => use === 'approach'))
      .map(({ icao, metadata, position }) =>
        area(circle(position, APPROACH_RADIUS_NM), {
          id: icao,
          name: `${metadata.city} Approach`,
          prefix: [icao],
        }),
      ),
  );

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
