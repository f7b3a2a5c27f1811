import { access, lstat, stat } from 'node:fs/promises';

/** Whether something is there. A link counts even when it leads nowhere. */
export const exists = (path: string): Promise<boolean> => succeeds(lstat(path));

/** Whether something is there, and at the end of links as well. */
export const isThere = (path: string): Promise<boolean> => succeeds(access(path));

/** Whether there is a folder, or a link to one. */
export const isFolder = (path: string): Promise<boolean> =>
  stat(path).then(
    (stats) => stats.isDirectory(),
    () => false,
  );

const succeeds = (attempt: Promise<unknown>): Promise<boolean> =>
  attempt.then(
    () => true,
    () => false,
  );
