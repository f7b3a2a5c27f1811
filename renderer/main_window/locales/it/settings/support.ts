export const support = {
  description: 'Segnala un problema, unisciti alla comunità e scegli cosa condividere.',
  reportProblem: 'Segnala un problema',
  reportDescription:
    'Lo stato dell’app e le azioni recenti vengono allegati per aiutare a trovare la causa.',
  messagePlaceholder: 'Cos’è successo?',
  emailLabel: 'E-mail',
  emailPlaceholder: 'pilota@example.com (per risponderti)',
  sendReport: 'Invia segnalazione',
  sendSuccess: 'Grazie! La tua segnalazione è stata inviata.',
  sendError: 'Impossibile inviare la segnalazione. Riprova.',
  sendNeedsCrashReports:
    'Problem reports go with crash reports: switch those on below, and send it again.',
  sendImpossible: "This version of Corvane can't send reports. The links below lead to help.",
  community: 'Comunità',
  discord: 'Discord',
  privacy: 'Privacy',
  usageData: 'Condividi dati d’uso anonimi',
  usageDataDescription:
    'Quali funzioni si usano, versione dell’app e sistema operativo. Vale subito.',
  crashReportId: 'ID delle segnalazioni di crash',
  crashReportIdDescription:
    'Indica questo ID quando segnali un problema su Discord, così si trovano le tue segnalazioni di crash.',
  copyCrashReportId: 'Copia ID',
  crashReportIdCopied: 'ID copiato',
};
