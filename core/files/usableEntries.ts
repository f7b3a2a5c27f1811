import { z } from 'zod';

/** A stored list of which each entry that can't be used is dropped alone. */
export const usableEntries = <Value>(entry: z.ZodType<Value>) =>
  z.array(z.unknown()).transform((entries) =>
    entries.flatMap((content) => {
      const { success, data } = entry.safeParse(content);
      return success ? [data] : [];
    }),
  );
