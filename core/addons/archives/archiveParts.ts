import { type FileHandle, open } from 'node:fs/promises';

/** Small reads come in such pieces: thousands of little files lie side by side in an archive. */
const BLOCK_BYTES = 64 * 1024;
const MAX_KEPT_BLOCKS = 16;

interface OpenPart {
  file: FileHandle;
  /** Its place in the whole archive; the end is no longer part of it. */
  start: number;
  end: number;
}

/** The parts of a split archive, read as one without joining them on the disk. */
export interface ArchiveParts extends AsyncDisposable {
  size: number;
  /** Fills the buffer with what the archive holds from a place on. */
  read: (buffer: Buffer, start: number) => Promise<void>;
}

export async function openParts(paths: readonly string[]): Promise<ArchiveParts> {
  const parts: OpenPart[] = [];
  const close = async () => {
    for (const { file } of parts) await file.close();
  };
  let size = 0;
  try {
    for (const path of paths) {
      const file = await open(path);
      const start = size;
      parts.push({ file, start, end: start });
      size += (await file.stat()).size;
      parts[parts.length - 1] = { file, start, end: size };
    }
  } catch (error) {
    await close();
    throw error;
  }

  async function readFromDisk(buffer: Buffer, start: number): Promise<void> {
    let filled = 0;
    while (filled < buffer.length) {
      const at = start + filled;
      const part = parts.find((entry) => at >= entry.start && at < entry.end);
      if (!part) throw new Error('The archive ends too early');
      const length = Math.min(buffer.length - filled, part.end - at);
      const { bytesRead } = await part.file.read(buffer, filled, length, at - part.start);
      if (bytesRead === 0) throw new Error('The archive ends too early');
      filled += bytesRead;
    }
  }

  const blocks = new Map<number, Promise<Buffer>>();
  function readBlock(index: number): Promise<Buffer> {
    const known = blocks.get(index);
    if (known) return known;
    const start = index * BLOCK_BYTES;
    const block = Buffer.allocUnsafe(Math.max(0, Math.min(BLOCK_BYTES, size - start)));
    const read = readFromDisk(block, start).then(() => block);
    blocks.set(index, read);
    const [oldest] = blocks.keys();
    if (blocks.size > MAX_KEPT_BLOCKS && oldest !== undefined) blocks.delete(oldest);
    return read;
  }

  return {
    size,
    async read(buffer, start) {
      if (buffer.length >= BLOCK_BYTES) return readFromDisk(buffer, start);
      for (let filled = 0; filled < buffer.length; ) {
        const at = start + filled;
        const block = await readBlock(Math.floor(at / BLOCK_BYTES));
        const copied = block.copy(buffer, filled, at % BLOCK_BYTES);
        if (copied === 0) throw new Error('The archive ends too early');
        filled += copied;
      }
    },
    [Symbol.asyncDispose]: close,
  };
}
