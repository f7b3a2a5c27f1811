/**
 * Spanish wording for reporting problems, finding the community and choosing what is shared. Two
 * texts explain why a report cannot go out: sendNeedsCrashReports can be cured by turning on crash
 * reports and sending again, while sendImpossible applies to a build that cannot send reports at
 * all and points to the help links. The crash report ID is there to be quoted on Discord so the
 * matching reports can be found.
 */
export const support = {
  description: 'Informa de un problema, únete a la comunidad y elige qué se comparte.',
  reportProblem: 'Informar de un problema',
  reportDescription:
    'Se adjuntan el estado de la aplicación y las acciones recientes para ayudar a encontrar la causa.',
  messagePlaceholder: '¿Qué ha pasado?',
  emailLabel: 'Correo electrónico',
  emailPlaceholder: 'piloto@example.com (para responderte)',
  sendReport: 'Enviar informe',
  sendSuccess: '¡Gracias! Tu informe se ha enviado.',
  sendError: 'No se pudo enviar el informe. Inténtalo de nuevo.',
  sendNeedsCrashReports:
    'Los informes de problemas van con los de fallos: actívalos abajo y vuelve a enviarlo.',
  sendImpossible:
    'Esta versión de Corvane no puede enviar informes. Los enlaces de abajo llevan a la ayuda.',
  community: 'Comunidad',
  discord: 'Discord',
  privacy: 'Privacidad',
  usageData: 'Compartir datos de uso anónimos',
  usageDataDescription:
    'Qué funciones se usan, la versión de la aplicación y el sistema operativo. Se aplica al momento.',
  crashReportId: 'ID de informes de fallos',
  crashReportIdDescription:
    'Indica este ID cuando informes de un problema en Discord para que se encuentren tus informes de fallos.',
  copyCrashReportId: 'Copiar ID',
  crashReportIdCopied: 'ID copiado',
};
