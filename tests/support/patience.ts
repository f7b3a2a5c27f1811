/** What a test waits for comes much later on a machine with eight times the work that it can do. */
export const PATIENCE_MS = 180_000;
