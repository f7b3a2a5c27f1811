/**
 * Polish texts asking for a donation, with separate answers for later and never again.
 */
export const supportPrompt = {
  title: 'Podoba ci się Corvane?',
  description: 'Darowizny wspierają rozwój programu i nowe funkcje.',
  donate: 'Wesprzyj projekt',
  notNow: 'Nie teraz',
  dontShowAgain: 'Nie pokazuj więcej',
};
