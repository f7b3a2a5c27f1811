/*
 * Joins the files that the status lists as ignored with the sources that have a path but did not
 * load, and shows one warning for each path.
 */
import type { IgnoredNavFile, NavDataStatus } from '@common/nav/sources';
import { t } from 'i18next';
import { toast } from 'sonner';

/** Tells of each file of navigation data that can't be used, until the pilot closes the message. */
export function showNavFileFaults(status: NavDataStatus): void {
  const { ignoredFiles, navaids, waypoints, airways } = status;
  // Matches by the end of the path, since a source may be longer than the path in the list. Such a
  // file is not told of twice.
  const isIgnored = (file: string) => ignoredFiles.some(({ path }) => file.endsWith(path));
  const unread = [navaids, waypoints, airways].flatMap(({ loaded, source }): IgnoredNavFile[] =>
    loaded || !source || isIgnored(source)
      ? []
      : [{ path: source, fault: 'unreadable', hasStandIn: false }],
  );
  for (const { path, fault, hasStandIn } of [...ignoredFiles, ...unread]) {
    const reason = t(`loading.faults.${fault}`);
    const text = hasStandIn ? 'loading.ignoredFile' : 'loading.unusableFile';
    // With the path as its id, a repeated call updates the open message instead of adding another.
    toast.warning(t(text, { path, reason }), { id: path, duration: Infinity, closeButton: true });
  }
}
