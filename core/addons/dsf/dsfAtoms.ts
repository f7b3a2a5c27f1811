/**
 * Scenery tiles (DSF files) are made of atoms: four letters, the length of the whole atom, and a
 * content that can be atoms again.
 */

export const DSF_COOKIE = 'XPLNEDSF';
/** Cookie and version; the atoms come next. */
export const DSF_PREFIX_BYTES = 12;
const HEADER_BYTES = 8;

export const isDsf = (bytes: Buffer) =>
  bytes.length >= DSF_PREFIX_BYTES && bytes.toString('latin1', 0, DSF_COOKIE.length) === DSF_COOKIE;

/** The atom that begins at a place. Null where the bytes end; damaged atoms have no content. */
export function readAtom(bytes: Buffer, at: number) {
  if (at + HEADER_BYTES > bytes.length) return null;
  // The letters stand in the file backwards.
  const name = bytes
    .toString('latin1', at, at + 4)
    .split('')
    .reverse()
    .join('');
  const length = bytes.readUInt32LE(at + 4);
  const isDamaged = length < HEADER_BYTES;
  const end = at + length;
  const isWhole = !isDamaged && end <= bytes.length;
  return { name, isDamaged, end, content: isWhole ? bytes.subarray(at + HEADER_BYTES, end) : null };
}

/** The atoms in a row, up to the first that doesn't fit. */
export function* atomsIn(bytes: Buffer, from = 0) {
  let at = from;
  for (let atom = readAtom(bytes, at); atom?.content; atom = readAtom(bytes, at)) {
    yield { name: atom.name, at, content: atom.content };
    at = atom.end;
  }
}
