/**
 * Italian text for the donation prompt; notNow and dontShowAgain are separate ways to decline.
 */
export const supportPrompt = {
  title: 'Ti piace Corvane?',
  description: 'Le donazioni sostengono lo sviluppo e le nuove funzioni.',
  donate: 'Sostieni il progetto',
  notNow: 'Non ora',
  dontShowAgain: 'Non mostrare più',
};
