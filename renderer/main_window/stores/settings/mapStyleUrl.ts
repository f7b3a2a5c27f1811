import { parseUrl } from '@common/text/parseUrl';
import type { StyleSpecification } from 'maplibre-gl';

export type MapStyleUrlProblem =
  'required' | 'invalid-url' | 'insecure-protocol' | 'unsupported-format';

const STYLE_DOCUMENT_PATH = /\/(style\.json|styles\/[^/]+)\/?$/;
/** Some browsers write a brace in a host as its code. */
const BRACE = /[{}]|%7[bd]/i;
const TILE_PATTERN = /\{z\}[./]\{[xy]\}[./]\{[xy]\}/;
const LOCAL_HOSTS = ['localhost', '127.0.0.1'];

/** What is wrong with the address of a base map that the pilot typed; null when nothing is. */
export function validateMapStyleUrl(text: string): MapStyleUrlProblem | null {
  const address = text.trim();
  if (address === '') return 'required';
  const url = parseUrl(address);
  if (!url || BRACE.test(url.hostname)) return 'invalid-url';
  const isLocal = url.protocol === 'http:' && LOCAL_HOSTS.includes(url.hostname);
  if (url.protocol !== 'https:' && !isLocal) return 'insecure-protocol';
  const isSupported = STYLE_DOCUMENT_PATH.test(url.pathname) || isTileUrlPattern(address);
  return isSupported ? null : 'unsupported-format';
}

/** Whether an address stands for raster tiles and not for a style document. */
export function isTileUrlPattern(text: string): boolean {
  return TILE_PATTERN.test(text);
}

/** What the map takes as its style: the address of a document, or one made around raster tiles. */
export function styleFromUrl(url: string): StyleSpecification | string {
  if (!isTileUrlPattern(url)) return url;
  return {
    version: 8,
    sources: {
      raster: {
        type: 'raster',
        tiles: [url],
        tileSize: 256,
        maxzoom: 19,
        attribution: tileAttribution(url),
      },
    },
    layers: [{ id: 'raster', type: 'raster', source: 'raster' }],
  };
}

/** Who serves a map's tiles, as far as the program knows them. */
const PROVIDERS = [
  {
    domain: 'arcgisonline.com',
    attribution: 'Tiles &copy; Esri — Source: Esri, Maxar, Earthstar Geographics',
  },
  { domain: 'openstreetmap.org', attribution: '&copy; OpenStreetMap contributors' },
  { domain: 'cartocdn.com', attribution: '&copy; OpenStreetMap contributors, &copy; CARTO' },
  { domain: 'openfreemap.org', attribution: '&copy; OpenFreeMap, &copy; OpenMapTiles' },
];

export function tileAttribution(tileUrl: string): string {
  const host = `.${parseUrl(tileUrl)?.hostname}`;
  const provider = PROVIDERS.find(({ domain }) => host.endsWith(`.${domain}`));
  return provider?.attribution ?? '&copy; Map data contributors';
}
