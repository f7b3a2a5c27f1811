/**
 * Texts for a donation prompt. `notNow` and `dontShowAgain` are separate answers: one postpones,
 * the other ends the prompt.
 */
export const supportPrompt = {
  title: "Enjoyin' Corvane, cap'n?",
  description: "Donated doubloons support development an' new features.",
  donate: 'Support this project',
  notNow: 'Not now',
  dontShowAgain: "Don't show again",
};
