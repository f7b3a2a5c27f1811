/*
 * Builds tiles in memory from the inside out: zero-ended texts fill atoms, atoms nest in atoms,
 * and the outermost follow the cookie and four fixed bytes.
 */
import { DSF_COOKIE } from './dsfAtoms';

interface TileContent {
  /** Names and values. */
  properties?: Record<string, string>;
  terrain?: string[];
  objects?: string[];
  polygons?: string[];
  networks?: string[];
}

/** A scenery tile of nothing but a header and its definitions, for tests. */
export function dsfTile({
  properties = {},
  terrain = [],
  objects = [],
  polygons = [],
  networks = [],
}: TileContent): Buffer {
  return dsfFile(
    atom('HEAD', atom('PROP', texts(Object.entries(properties).flat()))),
    atom(
      'DEFN',
      atom('TERT', texts(terrain)),
      atom('OBJT', texts(objects)),
      atom('POLY', texts(polygons)),
      atom('NETW', texts(networks)),
    ),
  );
}

export const dsfFile = (...atoms: Buffer[]): Buffer =>
  Buffer.concat([Buffer.from(DSF_COOKIE), Buffer.from([1, 0, 0, 0]), ...atoms]);

export function atom(name: string, ...contents: Buffer[]): Buffer {
  const header = Buffer.alloc(8);
  const content = Buffer.concat(contents);
  // Names are stored backwards, HEAD as DAEH. Only four letters fit: the size overwrites the rest.
  header.write(name.split('').reverse().join(''), 'latin1');
  // Counts the header's own eight bytes too: three bytes of content give 11.
  header.writeUInt32LE(8 + content.length, 4);
  return Buffer.concat([header, content]);
}

/**
 * The last text needs its zero as well, since parseProperties drops what follows the final one.
 */
export const texts = (values: string[]) =>
  Buffer.from(values.map((value) => `${value}\0`).join(''));
