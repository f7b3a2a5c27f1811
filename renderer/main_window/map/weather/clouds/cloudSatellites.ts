import { longitudeDelta } from '@common/geo/angles';
import { radToDeg } from '@common/geo/greatCircle';
import { MAP_SERVICES } from '@common/settings/mapStyles';

export interface TileAddress {
  z: number;
  x: number;
  y: number;
}

export type CloudSource = 'gibs' | 'eumetview';

export interface CloudSatellite {
  layer: string;
  /** Above which meridian it stands. */
  longitude: number;
  source: CloudSource;
}

/** Each sees a third of the earth from its place above the equator. */
export const CLOUD_SATELLITES: readonly CloudSatellite[] = [
  { layer: 'GOES-East_ABI_Band13_Clean_Infrared', longitude: -75.2, source: 'gibs' },
  { layer: 'GOES-West_ABI_Band13_Clean_Infrared', longitude: -137.2, source: 'gibs' },
  { layer: 'Himawari_AHI_Band13_Clean_Infrared', longitude: 140.7, source: 'gibs' },
  { layer: 'mtg_fd:ir105_hrfi', longitude: 0, source: 'eumetview' },
];

/** So far from its own meridian, in degrees, a satellite still looks down on the clouds. */
export const VIEW_LIMIT_DEG = 70;

/** How far away a satellite's own meridian is, in degrees. */
export const offsetFrom = ({ longitude }: CloudSatellite, meridian: number): number =>
  Math.abs(longitudeDelta(longitude, meridian));

/** The meridian at so many tile widths from the tile's western edge. */
export const meridianAt = ({ z, x }: TileAddress, share: number): number =>
  ((x + share) / 2 ** z) * 360 - 180;

/** The latitude at so many tile heights from the tile's northern edge. */
export const latitudeAt = ({ z, y }: TileAddress, share: number): number =>
  radToDeg(Math.atan(Math.sinh(Math.PI * (1 - (2 * (y + share)) / 2 ** z))));

export function satellitesOver(tile: TileAddress): CloudSatellite[] {
  const halfWidthDeg = 180 / 2 ** tile.z;
  const middle = meridianAt(tile, 0.5);
  return CLOUD_SATELLITES.filter(
    (satellite) => offsetFrom(satellite, middle) <= VIEW_LIMIT_DEG + halfWidthDeg,
  );
}

export const cloudImageUrl = ({ source, layer }: CloudSatellite, tile: TileAddress): string =>
  source === 'gibs' ? gibsTileUrl(layer, tile) : eumetsatTileUrl(layer, tile);

const gibsTileUrl = (layer: string, { z, x, y }: TileAddress) =>
  `${MAP_SERVICES.nasaImagery}/wmts/epsg3857/best/${layer}/default/default/GoogleMapsCompatible_Level6/${z}/${y}/${x}.png`;

/** Half the width of the flat world in metres. */
const WORLD_EDGE_M = 20037508.342789244;

export function eumetsatTileUrl(layer: string, { z, x, y }: TileAddress): string {
  const side = (2 * WORLD_EDGE_M) / 2 ** z;
  const west = x * side - WORLD_EDGE_M;
  const north = WORLD_EDGE_M - y * side;
  const query = new URLSearchParams({
    service: 'WMS',
    version: '1.1.1',
    request: 'GetMap',
    layers: layer,
    styles: 'mtg_fd_ir105_hrfi_style_01',
    format: 'image/png',
    transparent: 'true',
    srs: 'EPSG:3857',
    width: '256',
    height: '256',
    bbox: [west, north - side, west + side, north].join(),
  });
  return `${MAP_SERVICES.eumetsatImagery}/geoserver/wms?${query}`;
}
