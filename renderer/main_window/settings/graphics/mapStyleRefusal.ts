import { type MapStyleUrlProblem, validateMapStyleUrl } from '@app/stores/settings/mapStyleUrl';
import { MAP_STYLE_PRESETS } from '@common/settings/mapStyles';
import { parseUrl } from '@common/text/parseUrl';

export type MapStyleRefusal = MapStyleUrlProblem | 'duplicate';

/** Why an address can't join the pilot's map styles; null when it can. */
export function refuseMapStyle(
  address: string,
  userStyles: readonly { url: string }[],
): MapStyleRefusal | null {
  const problem = validateMapStyleUrl(address);
  if (problem) return problem;
  const isKnown = [...MAP_STYLE_PRESETS, ...userStyles].some(({ url }) => url === address);
  return isKnown ? 'duplicate' : null;
}

const SERVER_WORDS = ['tile', 'tiles', 'basemaps', 'server'];

/** A short name after the one who serves the map: "Example" for tiles.example.com. */
export function styleNameFromUrl(address: string, fallback: string): string {
  const host = parseUrl(address)?.hostname;
  if (!host) return fallback;
  const parts = host.split('.').filter((part) => part !== '');
  const isServerWord = parts.length > 2 && SERVER_WORDS.includes(parts[0] ?? '');
  const name = parts[isServerWord ? 1 : 0] ?? host;
  return name.charAt(0).toUpperCase() + name.slice(1);
}
