import { isPlainObject } from '@common/collections/isPlainObject';

/** The defaults, with those of their fields that the value from outside gives as booleans. */
export function booleansOver<Options extends { [Key in keyof Options]: boolean }>(
  defaults: Options,
  value: unknown,
): Options {
  if (!isPlainObject(value)) return { ...defaults };
  const given = Object.keys(defaults).filter((key) => typeof value[key] === 'boolean');
  return { ...defaults, ...Object.fromEntries(given.map((key) => [key, value[key]])) };
}
