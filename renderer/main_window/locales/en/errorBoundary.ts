/**
 * English text for failures in the interface, either of the whole app or of one named section that
 * can be retried. The noWebgl text covers a map that gets no hardware graphics.
 */
export const errorBoundary = {
  description: 'An unexpected error occurred. You can try again or reload the application.',
  errorDetails: 'Error details',
  reloadApp: 'Reload App',
  noWebgl:
    'The map needs hardware graphics and could not get them. This usually means a Remote Desktop session, hardware acceleration turned off for Corvane, or a graphics driver that failed to start. Relaunch Corvane; if it keeps happening, restart the PC.',
  sectionFailed: '{{name}} failed to load',
  retry: 'Retry',
} as const;
