/**
 * Unpacks the beginning of a tile that is packed as a 7z archive, as its definitions stand in the
 * first few kilobytes. The 7-Zip program unpacks 4 MB before it hands over the first byte: for a
 * thousand tiles, four at a time, it took 29 s where this takes 2.
 */

const ARCHIVE_HEADER_BYTES = 32;
/** What nearly all packers use. With others the result is no tile, and the program has to help. */
const USUAL_PROPERTIES = 0x5d;
/** First byte of a packed stream in the older format, and the least one in the newer. */
const LZMA = 0;
const LZMA2_START = 0xe0;
const LZMA2_HEADER_BYTES = 6;

/** As many bytes of the tile as can be told from the beginning of its archive, up to a limit. */
export function unpackTileStart(archive: Buffer, maxBytes: number): Buffer {
  const stream = archive.subarray(ARCHIVE_HEADER_BYTES);
  const first = stream[0] ?? 1;
  if (first === LZMA) return unpackLzma(stream, USUAL_PROPERTIES, maxBytes);
  if (first < LZMA2_START || stream.length < LZMA2_HEADER_BYTES) return Buffer.alloc(0);
  const size = ((first & 0x1f) << 16) + stream.readUInt16BE(1) + 1;
  const properties = stream[LZMA2_HEADER_BYTES - 1] ?? 0;
  return unpackLzma(stream.subarray(LZMA2_HEADER_BYTES), properties, Math.min(size, maxBytes));
}

const PROBABILITY_BITS = 11;
const EVEN_CHANCE = 1 << (PROBABILITY_BITS - 1);
const ADAPTION_SHIFT = 5;
const RENEWAL_LIMIT = 2 ** 24;

/** The LZMA format: a range decoder whose chances adapt, and copies of what came before. */
function unpackLzma(input: Buffer, properties: number, maxBytes: number): Buffer {
  const literalContextBits = properties % 9;
  const literalPositionBits = Math.floor(properties / 9) % 5;
  const positionMask = (1 << Math.floor(properties / 45)) - 1;
  const chances = (count: number) => new Uint16Array(count).fill(EVEN_CHANCE);

  const output = Buffer.alloc(maxBytes);
  let written = 0;
  let at = 5;
  let range = 0xffffffff;
  let code = input.length > at ? input.readUInt32BE(1) : 0;

  function renew(): void {
    if (range >= RENEWAL_LIMIT) return;
    range = (range << 8) >>> 0;
    code = ((code << 8) | (input[at++] ?? 0)) >>> 0;
  }

  function readBit(from: Uint16Array, index: number): number {
    const chance = from[index] ?? 0;
    const bound = (range >>> PROBABILITY_BITS) * chance;
    const bit = code < bound ? 0 : 1;
    if (bit === 0) {
      range = bound;
      from[index] = chance + (((1 << PROBABILITY_BITS) - chance) >> ADAPTION_SHIFT);
    } else {
      range -= bound;
      code -= bound;
      from[index] = chance - (chance >> ADAPTION_SHIFT);
    }
    renew();
    return bit;
  }

  /** The highest bit first. */
  function readTree(from: Uint16Array, start: number, bits: number): number {
    let node = 1;
    for (let i = 0; i < bits; i++) node = (node << 1) | readBit(from, start + node);
    return node - (1 << bits);
  }

  /** The lowest bit first. */
  function readReverseTree(from: Uint16Array, start: number, bits: number): number {
    let node = 1;
    let value = 0;
    for (let i = 0; i < bits; i++) {
      const bit = readBit(from, start + node);
      node = (node << 1) | bit;
      value |= bit << i;
    }
    return value;
  }

  function readPlainBits(count: number): number {
    let value = 0;
    for (let i = 0; i < count; i++) {
      range >>>= 1;
      const bit = code >= range ? 1 : 0;
      if (bit) code -= range;
      value = value * 2 + bit;
      renew();
    }
    return value;
  }

  function lengthReader() {
    const choices = chances(2);
    const short = chances(16 * 8);
    const middle = chances(16 * 8);
    const long = chances(256);
    return (position: number): number => {
      if (!readBit(choices, 0)) return readTree(short, position * 8, 3);
      if (!readBit(choices, 1)) return 8 + readTree(middle, position * 8, 3);
      return 16 + readTree(long, 0, 8);
    };
  }

  const distanceSlots = chances(4 * 64);
  const distanceBits = chances(128);
  const lowDistanceBits = chances(16);

  function readDistance(length: number): number {
    const slot = readTree(distanceSlots, Math.min(length, 3) * 64, 6);
    if (slot < 4) return slot;
    const bits = (slot >> 1) - 1;
    const base = (2 | (slot & 1)) * 2 ** bits;
    if (slot < 14) return base + readReverseTree(distanceBits, base - slot, bits);
    return base + readPlainBits(bits - 4) * 16 + readReverseTree(lowDistanceBits, 0, 4);
  }

  const isMatch = chances(12 * 16);
  const isRepeated = chances(12);
  const isNotLast = chances(12);
  const isNotSecond = chances(12);
  const isNotThird = chances(12);
  const isLong = chances(12 * 16);
  const literals = chances(0x300 << (literalContextBits + literalPositionBits));
  const readLength = lengthReader();
  const readRepeatedLength = lengthReader();

  /** What the last few steps were. */
  let state = 0;
  /** The last distances, the newest first. */
  let distances = [0, 0, 0, 0];

  function readLiteral(): number {
    const before = written > 0 ? (output[written - 1] ?? 0) : 0;
    const position = written & ((1 << literalPositionBits) - 1);
    const start = 0x300 * ((position << literalContextBits) + (before >> (8 - literalContextBits)));
    let symbol = 1;
    if (state >= 7) {
      let matched = output[written - (distances[0] ?? 0) - 1] ?? 0;
      while (symbol < 0x100) {
        const expected = (matched >> 7) & 1;
        matched <<= 1;
        const bit = readBit(literals, start + ((1 + expected) << 8) + symbol);
        symbol = (symbol << 1) | bit;
        if (bit !== expected) break;
      }
    }
    while (symbol < 0x100) symbol = (symbol << 1) | readBit(literals, start + symbol);
    return symbol & 0xff;
  }

  /** Which of the last distances holds again. */
  function readRepeated(): number {
    if (!readBit(isNotLast, state)) return 0;
    if (!readBit(isNotSecond, state)) return 1;
    return readBit(isNotThird, state) ? 3 : 2;
  }

  /** What is read beyond the end of the input is made up. */
  let certain = 0;
  while (written < maxBytes && at <= input.length) {
    certain = written;
    const position = written & positionMask;
    if (!readBit(isMatch, state * 16 + position)) {
      output[written] = readLiteral();
      written++;
      state = state < 4 ? 0 : state < 10 ? state - 3 : state - 6;
      continue;
    }
    let length = 1;
    if (readBit(isRepeated, state)) {
      const which = readRepeated();
      const [distance = 0] = distances.splice(which, 1);
      distances.unshift(distance);
      if (which === 0 && !readBit(isLong, state * 16 + position)) state = state < 7 ? 9 : 11;
      else {
        length = 2 + readRepeatedLength(position);
        state = state < 7 ? 8 : 11;
      }
    } else {
      length = readLength(position);
      state = state < 7 ? 7 : 10;
      distances = [readDistance(length), ...distances.slice(0, 3)];
      length += 2;
    }
    const from = written - (distances[0] ?? 0) - 1;
    if (from < 0) return output.subarray(0, certain);
    const end = Math.min(written + length, maxBytes);
    for (let i = from; written < end; i++) output[written++] = output[i] ?? 0;
  }
  return output.subarray(0, at <= input.length ? written : certain);
}
