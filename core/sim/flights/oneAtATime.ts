/** Never runs twice at a time. All who ask while it runs get the one run that follows. */
export function createOneAtATime(run: () => Promise<void>): () => Promise<void> {
  let lastRun: Promise<unknown> = Promise.resolve();
  let due: Promise<void> | null = null;
  return () => {
    due ??= lastRun.then(() => {
      due = null;
      const thisRun = run();
      lastRun = thisRun.catch(() => undefined);
      return thisRun;
    });
    return due;
  };
}
