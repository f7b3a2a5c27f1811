import { crc32, deflateSync } from 'node:zlib';

const COLOR_TYPES = { rgb: 2, rgba: 6 };

/** A square picture. Each of its rows begins with a byte of 0: it is written as it is. */
export function encodePng(rows: Buffer, kind: keyof typeof COLOR_TYPES = 'rgb'): Buffer {
  const size = Math.floor(Math.sqrt(rows.length / kind.length));
  const header = Buffer.alloc(13);
  header.writeUInt32BE(size, 0);
  header.writeUInt32BE(size, 4);
  header.set([8, COLOR_TYPES[kind]], 8); // Eight bits for each colour.
  return Buffer.concat([
    Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]),
    pngChunk('IHDR', header),
    pngChunk('IDAT', deflateSync(rows, { level: 4 })),
    pngChunk('IEND', Buffer.alloc(0)),
  ]);
}

function pngChunk(name: string, content: Buffer): Buffer {
  const named = Buffer.concat([Buffer.from(name, 'latin1'), content]);
  const chunk = Buffer.alloc(named.length + 8);
  chunk.writeUInt32BE(content.length, 0);
  chunk.set(named, 4);
  chunk.writeUInt32BE(crc32(named), named.length + 4);
  return chunk;
}
