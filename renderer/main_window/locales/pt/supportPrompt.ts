/**
 * Donation prompt. notNow and dontShowAgain are different answers, postponing versus refusing.
 */
export const supportPrompt = {
  title: 'Gostando do Corvane?',
  description: 'As doações ajudam a manter o projeto e a criar novos recursos.',
  donate: 'Apoiar este projeto',
  notNow: 'Agora não',
  dontShowAgain: 'Não mostrar de novo',
};
