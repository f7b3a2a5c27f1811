/**
 * Support page text for reporting problems, finding the community and choosing what is shared.
 * sendError invites another try, sendNeedsCrashReports asks for a setting to be switched on first,
 * and sendImpossible sends the user to the links because this build cannot send at all. Keep the
 * usage data description in step with the consent dialog, which describes the same choice.
 */
export const support = {
  description: 'Relate um problema, entre na comunidade e escolha o que é compartilhado.',
  reportProblem: 'Relatar um problema',
  reportDescription:
    'O estado do aplicativo e as ações recentes são anexados para ajudar a achar a causa.',
  messagePlaceholder: 'O que aconteceu?',
  emailLabel: 'E-mail',
  emailPlaceholder: 'piloto@example.com (para resposta)',
  sendReport: 'Enviar relatório',
  sendSuccess: 'Obrigado! Seu relatório foi enviado.',
  sendError: 'Não foi possível enviar o relatório. Tente de novo.',
  sendNeedsCrashReports:
    'Os relatórios de problemas vão com os relatórios de falhas: ative-os abaixo e envie de novo.',
  sendImpossible:
    'Esta versão do Corvane não pode enviar relatórios. Os links abaixo levam à ajuda.',
  community: 'Comunidade',
  discord: 'Discord',
  privacy: 'Privacidade',
  usageData: 'Compartilhar dados de uso anônimos',
  usageDataDescription:
    'Quais recursos são usados, a versão do aplicativo e o sistema operacional. Vale na hora.',
  crashReportId: 'ID dos relatórios de falhas',
  crashReportIdDescription:
    'Informe este ID ao relatar um problema no Discord para que seus relatórios de falhas sejam encontrados.',
  copyCrashReportId: 'Copiar ID',
  crashReportIdCopied: 'ID copiado',
};
