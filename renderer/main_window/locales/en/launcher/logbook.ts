/**
 * English text for the list of recent flights. The empty hint states a limit of 10 flights, so it
 * must change together with the length of the list.
 */
export const logbook = {
  clearAll: 'Clear All',
  empty: 'No recent flights',
  emptyHint: 'Your last 10 flights will appear here after launch',
  shareHint:
    'Had a problem with a flight? Click the copy icon to share its details with the developer on Discord.',
  timeLive: 'Live',
  coldAndDark: 'Cold & Dark',
  ready: 'Ready',
  copyJson: 'Copy launch JSON',
  copyJsonToast: 'Launch JSON copied. Paste it on Discord if you hit a problem with this flight.',
  restore: 'Load this setup',
} as const;
