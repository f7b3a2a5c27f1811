import { fileBaseName } from '../text/fileBaseName';

/** The file name of one part of a split archive. */
export interface VolumeName {
  kind: 'rar-part' | 'rar-r' | 'zip-z' | 'numbered';
  /** Up to the number, and for all but `numbered` and `rar-part` up to the ending. */
  prefix: string;
  index: number;
  /** How many digits the number is written with. */
  width: number;
}

/** Tried in this order. */
const FORMS: [VolumeName['kind'], RegExp][] = [
  ['rar-part', /^(.*\.part)(\d+)\.rar$/i],
  ['rar-r', /^(.*)\.r(\d{2,})$/i],
  ['zip-z', /^(.*)\.z(\d{2,})$/i],
  ['numbered', /^(.*\.)(\d{3,})$/],
];
const SUFFIXES: Record<VolumeName['kind'], (digits: string) => string> = {
  'rar-part': (digits) => `${digits}.rar`,
  'rar-r': (digits) => `.r${digits}`,
  'zip-z': (digits) => `.z${digits}`,
  numbered: (digits) => digits,
};

/** Null for the name of a whole archive, or of anything else. */
export function parseVolumeName(path: string): VolumeName | null {
  const name = fileBaseName(path);
  for (const [kind, form] of FORMS) {
    const [, prefix = '', digits] = form.exec(name) ?? [];
    if (digits) return { kind, prefix, index: Number(digits), width: digits.length };
  }
  return null;
}

export const volumeFileName = ({ kind, prefix, width }: VolumeName, index: number) =>
  prefix + SUFFIXES[kind](String(index).padStart(width, '0'));

/** Any part of a split archive stands for all of it: this leaves one of each. */
export function withoutOtherParts(paths: readonly string[]): string[] {
  const firstParts = paths.map(firstPartOf);
  return paths.filter((path, index) => firstParts.indexOf(firstPartOf(path)) === index);
}

function firstPartOf(path: string): string {
  const volume = parseVolumeName(path);
  if (!volume) return path;
  const folder = path.slice(0, -fileBaseName(path).length);
  // The first part of these sets is called like a whole archive.
  return folder + (volume.kind === 'rar-r' ? `${volume.prefix}.rar` : volumeFileName(volume, 1));
}

/** Whether a file within an archive is worth opening as one. */
export function isFirstVolumeOrArchive(path: string): boolean {
  const volume = parseVolumeName(path);
  if (!volume) return /\.(zip|7z|rar)$/i.test(path);
  return (volume.kind === 'numbered' || volume.kind === 'rar-part') && volume.index <= 1;
}
