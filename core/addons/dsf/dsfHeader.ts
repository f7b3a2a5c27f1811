import type { DsfInfo } from '@common/addons/sceneryPack';
import { atomsIn, DSF_PREFIX_BYTES, isDsf } from './dsfAtoms';

/** The header stands in front; a tile without one is not searched any further. */
const SEARCHED_BYTES = 65_536;

/** What a scenery tile says of itself, from the beginning of its file. */
export function parseDsfHeader(bytes: Buffer): DsfInfo {
  if (!isDsf(bytes)) return { parsed: false };
  for (const { name, at, content } of atomsIn(bytes, DSF_PREFIX_BYTES)) {
    if (at >= SEARCHED_BYTES) break;
    if (name !== 'HEAD') continue;
    for (const part of atomsIn(content)) {
      if (part.name === 'PROP') return describeTile(parseProperties(part.content));
    }
  }
  return { parsed: false };
}

/** Names and values in turn, each ended by a zero. */
function parseProperties(content: Buffer): Map<string, string> {
  const texts = content.toString('utf8').split('\0').slice(0, -1);
  const properties = new Map<string, string>();
  for (let index = 0; index + 1 < texts.length; index += 2) {
    const [name, value] = texts.slice(index, index + 2);
    if (name && value !== undefined) properties.set(name, value);
  }
  return properties;
}

function describeTile(properties: Map<string, string>): DsfInfo {
  return {
    parsed: true,
    isOverlay: properties.get('sim/overlay') === '1',
    creationAgent: properties.get('sim/creation_agent') ?? '',
    hasTerrainRefs:
      properties.has('sim/require_agpoint') ||
      properties.has('sim/require_object') ||
      (properties.get('sim/planet') ?? '').includes('earth'),
  };
}
