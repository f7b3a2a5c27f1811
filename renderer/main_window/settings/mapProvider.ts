import { parseUrl } from '@common/text/parseUrl';

const DOMAINS = {
  esri: 'arcgisonline.com',
  openStreetMap: 'openstreetmap.org',
  carto: 'cartocdn.com',
  openFreeMap: 'openfreemap.org',
};

export type MapProvider = keyof typeof DOMAINS;

/** Who serves a map's style, tiles or fonts, as far as the program treats them differently. */
export function mapProviderOf(address: string): MapProvider | null {
  const host = `.${parseUrl(address)?.hostname}`;
  const providers = Object.keys(DOMAINS) as MapProvider[];
  return providers.find((provider) => host.endsWith(`.${DOMAINS[provider]}`)) ?? null;
}
