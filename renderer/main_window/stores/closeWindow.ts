const unfinished = new Set<Promise<unknown>>();

/** A window that closes by itself waits for this. */
export function finishBeforeClosing(work: Promise<unknown>): void {
  unfinished.add(work);
  const forget = () => unfinished.delete(work);
  work.then(forget, forget);
}

/** Closes the window for a reason of the program's, not because the pilot closes it. */
export async function closeWindowWhenFinished(): Promise<void> {
  await Promise.allSettled(unfinished);
  await appAPI.closeWindow();
}
