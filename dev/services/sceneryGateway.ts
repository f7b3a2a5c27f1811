/*
 * Plays X-Plane's scenery gateway for the airfields of the sample installation. Releases list the
 * shipped scenery ids, an airport's record tells which id is recommended now, and a scenery's
 * record holds the zipped apt.dat. All three rest on the ids given out in airfields.
 */
import { globalAirfields } from '../sampleInstallation/airfields/airfields';
import { aptDatFile } from '../sampleInstallation/airfields/aptDat';
import { jsonAnswer, type ServiceRoute } from './answers';
import { zipArchive } from './zipArchive';

/** The sample installation is of the second. */
const RELEASES = ['12.1.4', '12.4.0', '12.4.1'];
/** Airports whose scenery has been bettered since. */
const BETTERED = ['EKZH', 'ESZR'];

const airfields = globalAirfields.map((airfield, index) => {
  // Ids lie ten apart, which leaves room for newer ones: the third airfield ships 90020, and if it
  // is in BETTERED, 90021 is recommended.
  const shipped = 90_000 + index * 10;
  return { airfield, shipped, recommended: shipped + Number(BETTERED.includes(airfield.icao)) };
});

function airportRecord(icao = '') {
  const found = airfields.find(({ airfield }) => airfield.icao === icao);
  if (!found) return jsonAnswer({ error: 'Airport not found' }, 404);
  const { airfield, shipped, recommended } = found;
  // For an airfield that was not bettered both ids are equal, and the Set keeps its scenery from
  // being listed twice.
  return jsonAnswer({
    airport: {
      icao,
      airportName: airfield.name,
      recommendedSceneryId: recommended,
      scenery: [...new Set([shipped, recommended])].map((sceneryId) => ({
        sceneryId,
        userName: 'Sample Artist',
        dateApproved: '2026-01-15T12:00:00.000Z',
        Status: 'Approved',
      })),
    },
  });
}

function sceneryRecord(id = '') {
  // Rounding down to the ten leads from a newer id to its airfield: 90021 becomes 90020. Both ids
  // hence give the same apt.dat, under the id that was asked for.
  const found = airfields.find(({ shipped }) => shipped === Math.floor(Number(id) / 10) * 10);
  if (!found) return jsonAnswer({ error: 'Scenery not found' }, 404);
  const { airfield } = found;
  const archive = zipArchive({
    [`${airfield.icao}_Scenery_Pack/Earth nav data/apt.dat`]: aptDatFile([airfield]),
  });
  return jsonAnswer({
    scenery: {
      sceneryId: Number(id),
      icao: airfield.icao,
      masterZipBlob: archive.toString('base64'),
    },
  });
}

export const sceneryGatewayRoutes: ServiceRoute[] = [
  [
    /^gateway\.x-plane\.com\/apiv1\/releases$/,
    () => jsonAnswer(RELEASES.map((Version) => ({ Version }))),
  ],
  [
    /^gateway\.x-plane\.com\/apiv1\/release\/([\d.]+)$/,
    (Version) => jsonAnswer({ Version, SceneryPacks: airfields.map(({ shipped }) => shipped) }),
  ],
  [/^gateway\.x-plane\.com\/apiv1\/airport\/(\w+)$/, airportRecord],
  [/^gateway\.x-plane\.com\/apiv1\/scenery\/(\d+)$/, sceneryRecord],
];
