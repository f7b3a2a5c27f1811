/** Stands in for all outside map services, where the build names one. */
const STAND_IN: string | undefined = import.meta.env.VITE_MAP_CONTENT_URL;

/**
 * Where to fetch a style, tiles or fonts from: their own address, or the stand-in's path that is
 * named after it.
 */
export function mapContentUrl(address: string): string {
  return STAND_IN ? address.replace(/^https:\/\//, `${STAND_IN}/`) : address;
}
