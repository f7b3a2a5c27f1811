/*
 * Builds a ZIP archive in memory. Each file is deflated and written behind a local header, while
 * an entry for the directory is gathered that says where that header begins. The directory and its
 * end record follow after the last file.
 */
import { crc32, deflateRawSync } from 'node:zlib';

const [LOCAL_HEADER, DIRECTORY_ENTRY, DIRECTORY_END] = [0x04034b50, 0x02014b50, 0x06054b50];
const VERSION = 20;
const UTF8_NAMES = 0x800;
const DEFLATED = 8;

/** Little-endian numbers, each of the size in bytes that stands before it. */
function numbers(...fields: [size: 2 | 4, value: number][]): Buffer {
  return Buffer.concat(
    fields.map(([size, value]) => {
      const bytes = Buffer.alloc(size);
      // Throws when the value does not fit the size, so a count or length too large does not get
      // cut off silently.
      bytes.writeUIntLE(value, 0, size);
      return bytes;
    }),
  );
}

/** Packs a few small files, by their paths. */
export function zipArchive(files: Record<string, string | Uint8Array>): Buffer {
  const local: Buffer[] = [];
  const directory: Buffer[] = [];
  let offset = 0;
  for (const [path, content] of Object.entries(files)) {
    const name = Buffer.from(path);
    const bytes = Buffer.from(content);
    const packed = deflateRawSync(bytes);
    // These fields stand in the same order in the local header and in the directory entry, so both
    // share them. The name's length is in bytes, not characters.
    const description = numbers(
      [2, VERSION],
      [2, UTF8_NAMES],
      [2, DEFLATED],
      [4, 0],
      [4, crc32(bytes)],
      [4, packed.length],
      [4, bytes.length],
      [2, name.length],
      [2, 0],
    );
    directory.push(
      numbers([4, DIRECTORY_ENTRY], [2, VERSION]),
      description,
      numbers([2, 0], [2, 0], [2, 0], [4, 0], [4, offset]),
      name,
    );
    const entry = [numbers([4, LOCAL_HEADER]), description, name, packed];
    local.push(...entry);
    // Moves on only after the directory entry has taken the offset of this file's own header.
    // After the loop it is the length of all files, which is where the directory begins.
    offset += Buffer.concat(entry).length;
  }
  const count = Object.keys(files).length;
  const entries = Buffer.concat(directory);
  return Buffer.concat([
    ...local,
    entries,
    numbers([4, DIRECTORY_END], [2, 0], [2, 0], [2, count], [2, count]),
    numbers([4, entries.length], [4, offset], [2, 0]),
  ]);
}
