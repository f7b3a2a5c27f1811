/** Spreads a table of values, each with its types in one text, to a value for each type. */
export const byType = <Value>(
  table: readonly (readonly [value: Value, types: string])[],
): ReadonlyMap<string, Value> =>
  new Map(
    table.flatMap(([value, types]) => types.split(' ').map((type) => [type, value] as const)),
  );
