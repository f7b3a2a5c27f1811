/** Maps the items in their order with at most `limit` calls in flight; one failure fails the whole. */
export async function mapWithConcurrency<Item, Result>(
  items: readonly Item[],
  limit: number,
  map: (item: Item) => Promise<Result>,
): Promise<Result[]> {
  const results = new Array<Result>(items.length);
  const waiting = items.entries();

  async function work(): Promise<void> {
    for (const [index, item] of waiting) results[index] = await map(item);
  }

  await Promise.all(Array.from({ length: Math.min(limit, items.length) }, work));
  return results;
}
