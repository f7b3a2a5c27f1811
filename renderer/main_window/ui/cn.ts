import { type ClassValue, clsx } from 'clsx';
import { extendTailwindMerge } from 'tailwind-merge';

const merge = extendTailwindMerge({ extend: { theme: { text: ['2xs'] } } });

/** Joins class names; of two that set the same thing, the later one holds. */
export function cn(...classes: ClassValue[]): string {
  return merge(clsx(classes));
}
