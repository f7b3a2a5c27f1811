/**
 * Notices for a lost network or simulator connection; both promise automatic recovery.
 */
export const app = {
  offline:
    'Você está offline. Meteorologia, tráfego e mapas serão atualizados quando a conexão voltar.',
  xplaneGone: 'O X-Plane parou de responder. O Corvane se reconecta quando ele voltar.',
};
