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
    'Problem reports go with crash reports: switch those on below, and send it again.',
  sendImpossible: "This version of Corvane can't send reports. The links below lead to help.",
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
