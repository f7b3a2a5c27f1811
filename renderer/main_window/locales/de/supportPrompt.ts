/**
 * German text of a donation prompt, with separate answers for later and for never again.
 */
export const supportPrompt = {
  title: 'Gefällt dir Corvane?',
  description: 'Spenden helfen bei der Weiterentwicklung und bei neuen Funktionen.',
  donate: 'Projekt unterstützen',
  notNow: 'Jetzt nicht',
  dontShowAgain: 'Nicht mehr zeigen',
};
