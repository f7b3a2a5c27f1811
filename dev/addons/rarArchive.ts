/*
 * Writes RAR 5 archives byte by byte, for which `block` frames each header and `vint` and `uint32`
 * encode its numbers. `rarArchive` walks through the files, cuts their data to the room left in
 * the current volume and begins another when that is used up. With a password, `createLock`
 * derives one key for the archive; file data is encrypted before it is cut, headers only if the
 * names are to be hidden. Nothing is compressed, so sizes are easy to predict.
 */
import { createCipheriv, createHash, pbkdf2Sync, randomBytes } from 'node:crypto';
import { crc32 } from 'node:zlib';

const SIGNATURE = Buffer.from('526172211a070100', 'hex');
const BLOCK = { main: 1, file: 2, encryption: 4, end: 5 } as const;
/**
 * Each flag is a bit of its own, to be joined with `|`: data that goes on in the next part gives 2
 * | 16 = 18.
 */
const [HAS_EXTRA, HAS_DATA, FROM_LAST_PART, IN_NEXT_PART] = [1, 2, 8, 16];
const [IS_VOLUME, HAS_VOLUME_NUMBER] = [1, 2];
const HAS_CHECKSUM = 4;
const ON_UNIX = 1;
const ENCRYPTION_RECORD = 1;
const HAS_PASSWORD_CHECK = 1;
const [FILE_MODE, PROGRAM_MODE] = [0o100644, 0o100755];
/** The key is made in two to the power of this many rounds. */
const KEY_ROUNDS_LOG = 10;
const CIPHER_BLOCK = 16;

export interface RarOptions {
  password?: string;
  /** Locks the names too, not only the contents. */
  hidesNames?: boolean;
  /** About how much goes into each part of a split archive. */
  volumeBytes?: number;
}

/**
 * Stores files in the RAR 5 format, without compression: one buffer for each part. Scripts are marked
 * as programs.
 */
export function rarArchive(
  files: Record<string, string | Uint8Array>,
  { password, hidesNames = false, volumeBytes = Number.POSITIVE_INFINITY }: RarOptions = {},
): Buffer[] {
  const lock = password ? createLock(password) : null;
  const volumes: Buffer[][] = [];
  let room = 0;
  const isSplit = Number.isFinite(volumeBytes);
  // Writes to the newest volume. Only the header is encrypted here; the data arrives already
  // encrypted.
  const add = (header: Buffer, data: Buffer = Buffer.alloc(0)) =>
    volumes.at(-1)?.push(hidesNames && lock ? lock.header(header) : header, data);

  function beginVolume(): void {
    const number = volumes.length;
    // Must come before the push below, since `add` would otherwise put this end into the new
    // volume. The 1 says that another volume follows; the last end block carries 0.
    if (number > 0) add(block(BLOCK.end, 0, vint(1)));
    volumes.push([SIGNATURE]);
    room = volumeBytes;
    // Goes around `add` to stay readable: it holds the salt that a reader needs to decrypt the
    // headers after it.
    if (hidesNames && lock) volumes.at(-1)?.push(block(BLOCK.encryption, 0, lock.archiveRecord));
    const flags = (isSplit ? IS_VOLUME : 0) | (number > 0 ? HAS_VOLUME_NUMBER : 0);
    add(block(BLOCK.main, 0, vint(flags), number > 0 ? vint(number) : Buffer.alloc(0)));
  }

  beginVolume();
  for (const [path, content] of Object.entries(files)) {
    const plain = Buffer.from(content);
    // Encrypts the file as a whole; the parts only make sense joined again, and each one's header
    // repeats the record.
    const { data, record } = lock?.file(plain) ?? { data: plain, record: Buffer.alloc(0) };
    const name = Buffer.from(path);
    let at = 0;
    // Runs at least once, so that an empty file gets its header too.
    do {
      if (room <= 0) beginVolume();
      // With 200 bytes a volume, 500 bytes encrypt to 512 and are cut into 200, 200 and 112 if the
      // volume is fresh; the next file starts in the remaining 88. Headers are not counted, so
      // volumes grow a little larger.
      const part = data.subarray(at, at + Math.min(room, data.length));
      const isLast = at + part.length >= data.length;
      const flags =
        (record.length > 0 ? HAS_EXTRA : 0) |
        HAS_DATA |
        (at > 0 ? FROM_LAST_PART : 0) |
        (isLast ? 0 : IN_NEXT_PART);
      // The order of the fields is fixed by the format, and the length of the record may appear
      // only together with HAS_EXTRA. The checksum covers the stored bytes of a part, but in the
      // last part the whole file before encryption.
      const header = block(
        BLOCK.file,
        flags,
        ...(record.length > 0 ? [vint(record.length)] : []),
        vint(part.length),
        vint(HAS_CHECKSUM),
        vint(plain.length),
        vint(plain.toString('latin1', 0, 2) === '#!' ? PROGRAM_MODE : FILE_MODE),
        uint32(crc32(isLast ? plain : part)),
        vint(0),
        vint(ON_UNIX),
        vint(name.length),
        name,
        record,
      );
      add(header, part);
      at += part.length;
      room -= part.length;
    } while (at < data.length);
  }
  add(block(BLOCK.end, 0, vint(0)));
  return volumes.map((parts) => Buffer.concat(parts));
}

function block(type: number, flags: number, ...fields: Buffer[]): Buffer {
  // The length counts what follows it, and the checksum covers the length as well: the last end
  // block has 3 bytes of content, 1 of length and 4 of checksum.
  const content = Buffer.concat([vint(type), vint(flags), ...fields]);
  const sized = Buffer.concat([vint(content.length), content]);
  return Buffer.concat([uint32(crc32(sized)), sized]);
}

/** Seven bits a byte, the lowest first; the eighth says that more follow. */
function vint(value: number): Buffer {
  const bytes: number[] = [];
  let rest = value;
  do {
    // 300 becomes 172, 2: the rest 44 plus the mark 128, then 300 / 128 rounded down.
    bytes.push((rest % 128) | (rest >= 128 ? 128 : 0));
    // Divides instead of shifting, because a shift would cut the number to 32 bits.
    rest = Math.floor(rest / 128);
  } while (rest > 0);
  return Buffer.from(bytes);
}

function uint32(value: number): Buffer {
  const bytes = Buffer.alloc(4);
  bytes.writeUInt32LE(value);
  return bytes;
}

function createLock(password: string) {
  const salt = randomBytes(16);
  const rounds = 2 ** KEY_ROUNDS_LOG;
  const key = pbkdf2Sync(password, salt, rounds, 32, 'sha256');
  const check = Buffer.alloc(8);
  // Further rounds give a value other than the key, folded to 8 bytes: bytes 0, 8, 16 and 24 are
  // combined into the first. A reader can thus tell a wrong password before it decrypts anything.
  for (const [index, byte] of pbkdf2Sync(password, salt, rounds + 32, 32, 'sha256').entries()) {
    check[index % 8] = (check[index % 8] ?? 0) ^ byte;
  }
  const passwordCheck = Buffer.concat([
    check,
    createHash('sha256').update(check).digest().subarray(0, 4),
  ]);
  const start = [vint(0), vint(HAS_PASSWORD_CHECK), Buffer.from([KEY_ROUNDS_LOG]), salt];

  function encrypt(data: Buffer, iv: Buffer): Buffer {
    // 20 bytes get 12 zeros, 32 get none thanks to the outer remainder. Automatic padding would
    // add a full block there, so it is off; the true length of a file stands in its header.
    const padding = Buffer.alloc((CIPHER_BLOCK - (data.length % CIPHER_BLOCK)) % CIPHER_BLOCK);
    const cipher = createCipheriv('aes-256-cbc', key, iv).setAutoPadding(false);
    return Buffer.concat([cipher.update(Buffer.concat([data, padding])), cipher.final()]);
  }

  return {
    archiveRecord: Buffer.concat([...start, passwordCheck]),
    header(header: Buffer): Buffer {
      // A fresh one for each header, as they all share a key. It is stored in front, where the
      // reader needs it first.
      const iv = randomBytes(CIPHER_BLOCK);
      return Buffer.concat([iv, encrypt(header, iv)]);
    },
    file(plain: Buffer): { data: Buffer; record: Buffer } {
      const iv = randomBytes(CIPHER_BLOCK);
      const fields = Buffer.concat([vint(ENCRYPTION_RECORD), ...start, iv, passwordCheck]);
      return { data: encrypt(plain, iv), record: Buffer.concat([vint(fields.length), fields]) };
    },
  };
}
