/**
 * English text of a donation prompt, with separate answers for later and for never again.
 */
export const supportPrompt = {
  title: 'Enjoying Corvane?',
  description: 'Donations support ongoing development and new features.',
  donate: 'Support this project',
  notNow: 'Not now',
  dontShowAgain: "Don't show again",
} as const;
