import { PRODUCT_LINKS } from '@common/app/productLinks';

const { env } = process;

/**
 * An environment variable such as `CORVANE_SIMBRIEF_URL` moves a service to another address. One that
 * holds none, as an empty one does, changes nothing.
 */
function setting(name: string, address: string): string {
  const [given] = /^https?:\/\/.*[^/]/.exec(env[`CORVANE_${name}_URL`] ?? '') ?? [];
  return given ?? address;
}

/** Where the outside services answer. */
export const SERVICES = {
  /** Reports and forecasts of every airport in the world. */
  aviationWeather: setting('AVIATION_WEATHER', 'https://aviationweather.gov'),
  windsAloft: setting('WINDS_ALOFT', 'https://api.open-meteo.com'),
  vatsimData: setting('VATSIM_DATA', 'https://data.vatsim.net'),
  vatsimMetar: setting('VATSIM_METAR', 'https://metar.vatsim.net'),
  /** Names the files of VATSIM's flight information regions. */
  vatsimMapData: setting('VATSIM_MAP_DATA', 'https://api.vatsim.net'),
  /** The project whose releases hold the areas of approach controls. */
  simawareTracons: setting(
    'SIMAWARE_TRACONS',
    'https://github.com/vatsimnetwork/simaware-tracon-project',
  ),
  ivao: setting('IVAO', 'https://api.ivao.aero'),
  sceneryGateway: setting('SCENERY_GATEWAY', 'https://gateway.x-plane.com'),
  simbrief: setting('SIMBRIEF', 'https://www.simbrief.com'),
  faaCharts: setting('FAA_CHARTS', 'https://aeronav.faa.gov'),
  /** The FAA's procedures and fixes of the whole country, in one archive. */
  faaCifp: setting('FAA_CIFP', 'https://aeronav.faa.gov'),
  /** The messages of the North Atlantic tracks, as a list of their parts. */
  natTracks: setting('NAT_TRACKS', 'https://nms.aim.faa.gov/datanat/nat.json'),
  /** New versions of the program. */
  downloads: setting('DOWNLOADS', PRODUCT_LINKS.updateFeed),
};
