/*
 * Answers requests for weather satellite pictures with PNG tiles drawn on the spot. Two routes,
 * one with tile numbers in its path and one with a map box in its query, both end in a satellite
 * and a tile address for the same drawing function. That function turns cloud and latitude into a
 * temperature for each point, and the temperature into a colour. An unknown layer is answered with
 * null.
 */
import { CLOUD_COLORS } from '@app/map/weather/clouds/cloudColors';
import { CLOUD_SATELLITES, type CloudSatellite } from '@app/map/weather/clouds/cloudSatellites';
import { degToRad } from '@common/geo/greatCircle';
import type { TileAddress } from '../mapService/worldTiles';
import type { ServiceAnswer, ServiceRoute } from './answers';
import { drawWeather } from './weatherPictures';

const TILE_PX = 256;
const PICTURE_MS = 600_000;
const HORIZON_DEG = 76;
const WORLD_M = 40075016.685578488;

const CLOUD_TOP_CELSIUS = -66;
/** How warm the ground is at the equator, and how much colder for each degree from there. */
const GROUND_CELSIUS = { equator: 27, perDegree: 0.42 };

/** What a satellite sees from its place above the equator, in its service's colours. */
function drawSatelliteTile(satellite: CloudSatellite, tile: TileAddress): ServiceAnswer {
  // Rounded down to a whole ten minutes, so that tiles asked for within the same span show the
  // same moment and fit together.
  const timeMs = Math.floor(Date.now() / PICTURE_MS) * PICTURE_MS;
  const colors = CLOUD_COLORS[satellite.source];
  const content = drawWeather(tile, TILE_PX, timeMs, ({ cloud }, longitude, latitude) => {
    // The cosine of the angle at the earth's centre between this point and the one below the
    // satellite: 1 right below it, smaller with distance.
    const height =
      Math.cos(degToRad(latitude)) * Math.cos(degToRad(longitude - satellite.longitude));
    // A smaller cosine means a wider angle, so points more than 76 degrees away stay transparent.
    if (height < Math.cos(degToRad(HORIZON_DEG))) return [0, 0, 0, 0];
    const ground = GROUND_CELSIUS.equator - GROUND_CELSIUS.perDegree * Math.abs(latitude);
    // Slides from the ground's warmth to the cloud top's as cloud goes from 0 to 1: at the equator
    // a cloud of 0.5 gives 27 - 93 * 0.5 = -19.5.
    const seen = ground + (CLOUD_TOP_CELSIUS - ground) * cloud;
    // Takes the first colour whose temperature is not below the one seen, so the order of the list
    // counts. What is warmer than all of them turns black.
    const [[red, green, blue]] = colors.find(([, celsius]) => celsius >= seen) ?? [[0, 0, 0]];
    return [red, green, blue, 255];
  });
  return { type: 'image/png', content };
}

const satelliteOf = (layer = '') => CLOUD_SATELLITES.find((satellite) => satellite.layer === layer);

export const weatherSatelliteRoutes: ServiceRoute[] = [
  [
    /^gibs\.earthdata\.nasa\.gov\/wmts\/epsg3857\/best\/([\w-]+)\/default\/default\/GoogleMapsCompatible_Level6\/(\d+)\/(\d+)\/(\d+)\.png$/,
    (layer, zoom, y, x) => {
      const satellite = satelliteOf(layer);
      const tile = { zoom: Number(zoom), x: Number(x), y: Number(y) };
      return satellite ? drawSatelliteTile(satellite, tile) : null;
    },
  ],
  [
    /^view\.eumetsat\.int\/geoserver\/wms\?(.*)$/,
    (query) => {
      const parameters = new URLSearchParams(query);
      const satellite = satelliteOf(parameters.get('layers') ?? '');
      // The box comes as west, south, east, north, and south is not needed. Without a box both
      // edges are 0, so the side is 0 and the answer null.
      const [west = 0, , east = 0, north = 0] = (parameters.get('bbox') ?? '')
        .split(',')
        .map(Number);
      const side = east - west;
      if (!satellite || side <= 0) return null;
      // Turns the box back into tile numbers, counted from the north-west corner. A side of a
      // quarter of the world gives zoom 2, and a west edge of 0 then gives x = 2. Rounding takes
      // up small errors in the box's decimals.
      const tile = {
        zoom: Math.round(Math.log2(WORLD_M / side)),
        x: Math.round((west + WORLD_M / 2) / side),
        y: Math.round((WORLD_M / 2 - north) / side),
      };
      return drawSatelliteTile(satellite, tile);
    },
  ],
];
