import { z } from 'zod';

export interface DroppedRecords {
  dropped: number;
  total: number;
  /** What is wrong with the first of them. */
  reason: string;
}

/**
 * A list from outside without its damaged records: one of them must not cost the others. A list of
 * nothing but damage is refused, since it would pass for one that is empty.
 */
export const keepValid = <Item>(
  schema: z.ZodType<Item>,
  onDropped: (records: DroppedRecords) => void,
) =>
  z.array(z.unknown()).transform((items, context): Item[] => {
    const valid: Item[] = [];
    let reason = '';
    for (const item of items) {
      const { success, data, error } = schema.safeParse(item);
      if (success) valid.push(data);
      else reason ||= describeMisfit(error);
    }
    const dropped = items.length - valid.length;
    if (dropped > 0 && valid.length === 0) {
      context.addIssue(`no record can be read: ${reason}`);
      return z.NEVER;
    }
    if (dropped > 0) onDropped({ dropped, total: items.length, reason });
    return valid;
  });

/** The first of what keeps something from fitting its schema, and where: "clients.pilots: …". */
export function describeMisfit({ issues: [issue] }: z.ZodError): string {
  if (!issue) return '';
  const place = issue.path.join('.');
  return place ? `${place}: ${issue.message}` : issue.message;
}
