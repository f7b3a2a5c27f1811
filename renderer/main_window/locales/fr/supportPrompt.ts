/**
 * Asks for a donation in French, with two ways to decline: `notNow` puts it off, while
 * `dontShowAgain` ends the request for good.
 */
export const supportPrompt = {
  title: 'Corvane vous plaît ?',
  description: 'Les dons soutiennent le développement et les nouvelles fonctions.',
  donate: 'Soutenir ce projet',
  notNow: 'Pas maintenant',
  dontShowAgain: 'Ne plus afficher',
};
