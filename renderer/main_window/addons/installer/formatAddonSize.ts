import { formatGrouped } from '@app/units/formatNumber';

const KIB = 1024;
const MIB = 1024 ** 2;
const GIB = 1024 ** 3;

export function formatAddonSize(bytes: number): string {
  if (bytes >= GIB) return `${formatGrouped(bytes / GIB, 1)} GB`;
  if (bytes >= MIB) return `${formatGrouped(bytes / MIB, 1)} MB`;
  return `${Math.round(bytes / KIB)} KB`;
}
