/** A picture in the PNG format, by the length of its sides. */
export type Pictures = Map<number, Buffer>;

const ICO_HEADER_BYTES = 6;
const ICO_ENTRY_BYTES = 16;

/** The icon file of Windows, which holds pictures of up to 256 pixels. */
export function icoFile(pictures: Pictures): Buffer {
  const header = Buffer.alloc(ICO_HEADER_BYTES);
  header.writeUInt16LE(1, 2);
  header.writeUInt16LE(pictures.size, 4);
  let offset = ICO_HEADER_BYTES + pictures.size * ICO_ENTRY_BYTES;
  const entries = [...pictures].map(([size, picture]) => {
    const entry = Buffer.alloc(ICO_ENTRY_BYTES);
    entry.writeUInt8(size % 256, 0); // 0 stands for 256.
    entry.writeUInt8(size % 256, 1);
    entry.writeUInt16LE(1, 4);
    entry.writeUInt16LE(32, 6);
    entry.writeUInt32LE(picture.length, 8);
    entry.writeUInt32LE(offset, 12);
    offset += picture.length;
    return entry;
  });
  return Buffer.concat([header, ...entries, ...pictures.values()]);
}

const ICNS_TYPES: [type: string, size: number][] = [
  ['icp4', 16],
  ['icp5', 32],
  ['ic07', 128],
  ['ic08', 256],
  ['ic09', 512],
  // The same for screens with twice the pixels.
  ['ic11', 32],
  ['ic12', 64],
  ['ic13', 256],
  ['ic14', 512],
  ['ic10', 1024],
];

/** The icon file of macOS. */
export function icnsFile(pictures: Pictures): Buffer {
  const blocks = ICNS_TYPES.flatMap(([type, size]) => {
    const picture = pictures.get(size);
    return picture ? [icnsBlock(type, picture)] : [];
  });
  return icnsBlock('icns', Buffer.concat(blocks));
}

function icnsBlock(type: string, content: Uint8Array): Buffer {
  const length = Buffer.alloc(4);
  length.writeUInt32BE(8 + content.length);
  return Buffer.concat([Buffer.from(type), length, content]);
}
