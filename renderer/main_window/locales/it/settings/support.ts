/**
 * Italian text for support settings: reporting a problem, community links and privacy choices.
 * Three texts cover a report that was not sent, and each asks for something different: sendError
 * suggests another try, sendNeedsCrashReports asks the user to switch on crash reports first, and
 * sendImpossible points to the links because this build cannot send at all. Merging them would
 * leave the user with the wrong next step.
 */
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
    'Le segnalazioni partono insieme ai rapporti sugli arresti anomali: attivali qui sotto e invia di nuovo.',
  sendImpossible:
    'Questa versione di Corvane non può inviare segnalazioni. I link qui sotto portano all’assistenza.',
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
