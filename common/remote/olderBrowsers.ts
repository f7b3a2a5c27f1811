/**
 * What Safari 16 lacks, the last one for many tablets. The page and its workers load this first.
 */

Map.groupBy ??= <Key, Item>(
  items: Iterable<Item>,
  keyOf: (item: Item, index: number) => Key,
): Map<Key, Item[]> => {
  const groups = new Map<Key, Item[]>();
  let index = 0;
  for (const item of items) {
    const key = keyOf(item, index++);
    const group = groups.get(key);
    if (group) group.push(item);
    else groups.set(key, [item]);
  }
  return groups;
};

Promise.withResolvers ??= <Value>(): PromiseWithResolvers<Value> => {
  let resolve: PromiseWithResolvers<Value>['resolve'] = () => undefined;
  let reject: PromiseWithResolvers<Value>['reject'] = () => undefined;
  const promise = new Promise<Value>((...settle) => {
    [resolve, reject] = settle;
  });
  return { promise, resolve, reject };
};

AbortSignal.any ??= (signals) => {
  const controller = new AbortController();
  for (const signal of signals) {
    const follow = () => controller.abort(signal.reason);
    // A signal that has aborted already sends no more events, so it is followed at once. The
    // listeners hang on the new signal, so the first abort removes them from the others.
    if (signal.aborted) follow();
    else signal.addEventListener('abort', follow, { signal: controller.signal });
  }
  return controller.signal;
};

URL.parse ??= (url, base) => {
  try {
    return new URL(url, base);
  } catch {
    return null;
  }
};
// Rests on `URL.parse`, which is filled in just above.
URL.canParse ??= (url, base) => URL.parse(url, base) !== null;
