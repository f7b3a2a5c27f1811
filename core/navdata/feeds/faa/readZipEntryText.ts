/*
 * Unpacks one named file from a zip held in memory and returns it as text.
 */
import { buffer } from 'node:stream/consumers';
import yauzl from 'yauzl';

const MAX_BYTES = 256 * 1024 * 1024;

/** The text of one file in an archive, a byte a letter. */
export async function readZipEntryText(archive: Uint8Array, name: string): Promise<string> {
  const zip = await yauzl.fromBufferPromise(Buffer.from(archive), { lazyEntries: true });
  for await (const entry of zip.eachEntry()) {
    if (entry.fileName !== name) continue;
    // The stated size is checked before unpacking, so an entry above 268,435,456 bytes is refused
    // without being read into memory.
    if (entry.uncompressedSize > MAX_BYTES) {
      throw new Error(`${name} is ${entry.uncompressedSize} bytes`);
    }
    return (await buffer(await zip.openReadStreamPromise(entry))).toString('latin1');
  }
  throw new Error(`${name} is not in the archive`);
}
