/** A shell link to a local path, with an item list in front, as Windows writes it. */
export function shellLink(basePath: string, suffix: string, unicode: boolean): Buffer {
  const encode = (text: string) => Buffer.from(`${text}\0`, unicode ? 'utf16le' : 'latin1');
  const headerSize = unicode ? 0x24 : 0x1c;
  const info = Buffer.alloc(headerSize);
  const suffixAt = headerSize + encode(basePath).length;
  info.writeUInt32LE(headerSize, 4);
  info.writeUInt32LE(1, 8);
  info.writeUInt32LE(headerSize, unicode ? 28 : 16);
  info.writeUInt32LE(suffixAt, unicode ? 32 : 24);

  const header = Buffer.alloc(0x4c);
  header.writeUInt32LE(0x4c, 0);
  header.writeUInt32LE(3, 0x14);
  const idList = Buffer.from([3, 0, 1, 2, 3]);
  return Buffer.concat([header, idList, info, encode(basePath), encode(suffix)]);
}
