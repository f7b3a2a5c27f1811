import { atomsIn, DSF_PREFIX_BYTES, isDsf, readAtom } from './dsfAtoms';

/** What a tile is built from, as paths in libraries or in its own pack. */
export interface DsfDefinitions {
  terrain: string[];
  objects: string[];
  polygons: string[];
  networks: string[];
}

/** Incomplete: more of the tile is needed. */
export type ParsedDefinitions =
  { complete: false } | { complete: true; definitions: DsfDefinitions | null };

/** Reads the definitions from the beginning of a tile. */
export function parseDsfDefinitions(bytes: Buffer): ParsedDefinitions {
  if (bytes.length < DSF_PREFIX_BYTES) return { complete: false };
  if (!isDsf(bytes)) return { complete: true, definitions: null };

  let atom = readAtom(bytes, DSF_PREFIX_BYTES);
  while (atom?.name === 'HEAD' && !atom.isDamaged) atom = readAtom(bytes, atom.end);
  if (!atom) return { complete: false };
  if (atom.isDamaged) return { complete: true, definitions: null };
  // They come right after the header, or not at all.
  if (atom.name !== 'DEFN') return { complete: true, definitions: readTables(Buffer.alloc(0)) };
  return atom.content
    ? { complete: true, definitions: readTables(atom.content) }
    : { complete: false };
}

function readTables(content: Buffer): DsfDefinitions {
  const tables = new Map<string, string[]>();
  for (const atom of atomsIn(content)) {
    tables.set(atom.name, atom.content.toString('utf8').split('\0').filter(Boolean));
  }
  const table = (name: string) => tables.get(name) ?? [];
  return {
    terrain: table('TERT'),
    objects: table('OBJT'),
    polygons: table('POLY'),
    networks: table('NETW'),
  };
}
