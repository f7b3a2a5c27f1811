/** A value that one module sets and others follow. */
export function createWatchedValue<Value>(first: Value) {
  const listeners: (() => void)[] = [];
  let value = first;
  return {
    get: () => value,
    set(next: Value): void {
      value = next;
      for (const listener of listeners) listener();
    },
    onChange: (listener: () => void) => void listeners.push(listener),
  };
}
