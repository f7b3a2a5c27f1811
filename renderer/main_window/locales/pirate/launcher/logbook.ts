/**
 * Texts for the list of past launches. The limit of 10 in `emptyHint` is literal, so it must
 * follow any change to the list's length. `coldAndDark` and `ready` repeat the launcher's
 * start-state wording.
 */
export const logbook = {
  clearAll: 'Clear All',
  empty: "No voyages o' late",
  emptyHint: 'Yer last 10 flights will appear here after ye set sail',
  shareHint:
    'Did a voyage go awry? Click the copy icon to share its details with the developer on Discord.',
  timeLive: 'Live',
  coldAndDark: 'Cold & dark as the deep',
  ready: 'Shipshape',
  copyJson: 'Copy launch JSON',
  copyJsonToast: 'Launch JSON copied. Paste it on Discord if this voyage gives ye trouble.',
  restore: "Load this riggin'",
};
