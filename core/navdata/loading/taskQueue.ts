export type TaskQueue = ReturnType<typeof createTaskQueue>;

/** Runs one task after the other; the failure of one keeps no later one from running. */
export function createTaskQueue() {
  let last: Promise<unknown> = Promise.resolve();
  return <T>(task: () => Promise<T>): Promise<T> => {
    const result = last.then(task);
    last = result.catch(() => undefined);
    return result;
  };
}
