import type { ExtractStats } from '@common/addons/installTask';
import type { EntryChoice } from './entryPaths';

/** One file or folder in a source. Sizes in bytes. */
export interface ArchiveEntry {
  /** With slashes; that of a folder can end with one. */
  path: string;
  isDirectory: boolean;
  isLink: boolean;
  uncompressedSize: number;
  compressedSize: number;
  /** Known of the entries of ZIP archives. */
  crc32: number | null;
  encrypted: boolean;
}

export interface ExtractRequest extends EntryChoice {
  targetDir: string;
  password?: string | null;
  /** Hears how many more bytes have been written, and of which file. */
  onProgress?: (bytes: number, relativePath: string) => void;
}

export interface Extraction {
  stats: ExtractStats;
  /** Every file that was written, relative to the folder that was unpacked into. */
  extractedFiles: string[];
}

export const newExtraction = (): Extraction => ({
  stats: { totalFiles: 0, verifiedFiles: 0, failedFiles: 0, skippedFiles: 0 },
  extractedFiles: [],
});
