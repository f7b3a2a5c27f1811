/**
 * Notice that the app is for simulation only. Its warning also covers charts and data, so keep
 * that scope when rewording.
 */
export const simulationNotice = {
  title: 'Somente para simulação de voo',
  body: 'O Corvane é feito para simuladores de voo. Nunca o use, nem as cartas que ele mostra ou seus dados, para aviação ou navegação reais: podem estar incompletos, imprecisos ou desatualizados.',
  accept: 'Entendi',
  version: 'Corvane v{{version}}',
};
