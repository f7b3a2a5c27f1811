import { closeSync, openSync, readSync } from 'node:fs';
import { open } from 'node:fs/promises';

/** The beginning of a file, of which only the ASCII part matters; empty when it can't be read. */
export function readFileHeadSync(path: string, maxBytes: number): string {
  let file: number | null = null;
  try {
    file = openSync(path, 'r');
    const buffer = Buffer.alloc(maxBytes);
    return buffer.toString('latin1', 0, readSync(file, buffer, 0, maxBytes, 0));
  } catch {
    return '';
  } finally {
    if (file !== null) closeSync(file);
  }
}

export async function readFileHead(path: string, maxBytes: number): Promise<string> {
  try {
    await using file = await open(path);
    const { buffer, bytesRead } = await file.read(Buffer.alloc(maxBytes), 0, maxBytes, 0);
    return buffer.toString('latin1', 0, bytesRead);
  } catch {
    return '';
  }
}
