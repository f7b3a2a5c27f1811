/**
 * Fallback text for when the app, the map or a single section fails. noWebgl lists likely causes
 * and a remedy because retrying alone rarely restores graphics acceleration; sectionFailed takes
 * the already translated section name.
 */
export const errorBoundary = {
  description: 'Ocorreu um erro inesperado. Você pode tentar de novo ou recarregar o aplicativo.',
  errorDetails: 'Detalhes do erro',
  reloadApp: 'Recarregar aplicativo',
  noWebgl:
    'O mapa precisa de aceleração gráfica e não conseguiu obtê-la. Em geral, a causa é uma sessão de Área de Trabalho Remota, a aceleração de hardware desativada para o Corvane ou um driver de vídeo que não iniciou. Abra o Corvane de novo; se continuar acontecendo, reinicie o computador.',
  sectionFailed: 'Não foi possível carregar: {{name}}',
  retry: 'Tentar de novo',
};
