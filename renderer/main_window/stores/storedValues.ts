import { z } from 'zod';

// What the library would compile to be faster is code that the page's security policy forbids.
z.config({ jitless: true });

/**
 * A record that the browser's storage keeps. Each field says by `catch` what stands in where it is
 * missing or of another kind, and so the whole record may be missing.
 */
export function storedRecord<Shape extends z.ZodRawShape>(shape: Shape) {
  const record = z.object(shape);
  return record.catch(() => record.parse({}));
}

// Who adds a field to the items of these two gives it a `default`. Those that are stored already lack
// it, and what is lost when they are read is gone for good with the next change.

/** A list that loses only those of its items that are of another kind. */
export function storedList<Item extends z.ZodType>(item: Item) {
  const sound = (values: unknown[]): z.output<Item>[] =>
    values.flatMap((value) => {
      const { success, data } = item.safeParse(value);
      return success ? [data] : [];
    });
  return z.array(z.unknown()).catch([]).transform(sound);
}

/** Values by name; it loses only those that are of another kind. */
export function storedMap<Item extends z.ZodType>(item: Item) {
  return z
    .record(z.string(), z.unknown())
    .catch({})
    .transform((values): Record<string, z.output<Item>> => {
      const sound = Object.entries(values).flatMap(([name, value]) => {
        const { success, data } = item.safeParse(value);
        return success ? [[name, data] as const] : [];
      });
      return Object.fromEntries(sound);
    });
}
