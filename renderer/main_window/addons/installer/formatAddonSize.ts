import { knownLocale } from '@app/locales/knownLocale';

const KIB = 1024;
const MIB = 1024 ** 2;
const GIB = 1024 ** 3;

/** As "1.2 GB" in English and "1,2 Go" in French. */
export function formatAddonSize(bytes: number): string {
  if (bytes >= GIB) return formatSize(bytes / GIB, 'gigabyte', 1);
  if (bytes >= MIB) return formatSize(bytes / MIB, 'megabyte', 1);
  return formatSize(bytes / KIB, 'kilobyte', 0);
}

const formatSize = (size: number, unit: string, decimals: number): string =>
  new Intl.NumberFormat(knownLocale(), {
    style: 'unit',
    unit,
    minimumFractionDigits: decimals,
    maximumFractionDigits: decimals,
  })
    .format(size)
    .replace('kB', 'KB'); // The small letter stands for 1,000 bytes.
