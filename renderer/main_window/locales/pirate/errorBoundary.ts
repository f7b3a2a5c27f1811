/**
 * Words the error screen in pirate English. Missing hardware graphics call for relaunching Corvane
 * and then restarting the PC, while other errors offer a retry or a reload.
 */
export const errorBoundary = {
  description: 'An unexpected error struck us. Ye can try again or reload the app.',
  errorDetails: 'Error details',
  reloadApp: 'Reload App',
  noWebgl:
    "The map needs hardware graphics an' could not get them. Usually that be a Remote Desktop session, hardware acceleration turned off for Corvane, or a graphics driver that failed to start. Relaunch Corvane; if it keeps happenin', restart the PC.",
  sectionFailed: '{{name}} ran aground: failed to load',
  retry: 'Retry',
};
