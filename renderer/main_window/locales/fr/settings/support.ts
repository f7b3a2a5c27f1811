/**
 * Gives the French texts for reporting a problem, finding the community and choosing what is
 * shared. A report can end in four ways: sent, failed with a request to try again, held back until
 * crash reports are switched on, or impossible in this build, where trying again would not help
 * and the text points to links instead. Two of these texts say "ci-dessous", so they hold only
 * while the crash report switch and the links stand below the form; moving those means rewording
 * them.
 */
export const support = {
  description: 'Signalez un problème, rejoignez la communauté et choisissez ce qui est partagé.',
  reportProblem: 'Signaler un problème',
  reportDescription:
    'L’état de l’app et les dernières actions sont joints pour aider à trouver la cause.',
  messagePlaceholder: 'Que s’est-il passé ?',
  emailLabel: 'E-mail',
  emailPlaceholder: 'pilote@example.com (pour vous répondre)',
  sendReport: 'Envoyer le rapport',
  sendSuccess: 'Merci ! Votre rapport est envoyé.',
  sendError: 'Le rapport n’a pas été envoyé. Veuillez réessayer.',
  sendNeedsCrashReports:
    'Les rapports de problème partent avec les rapports de plantage : activez-les ci-dessous, puis renvoyez le vôtre.',
  sendImpossible:
    'Cette version de Corvane ne peut pas envoyer de rapport. Les liens ci-dessous mènent à de l’aide.',
  community: 'Communauté',
  discord: 'Discord',
  privacy: 'Vie privée',
  usageData: 'Partager des données d’utilisation anonymes',
  usageDataDescription: 'Fonctions utilisées, version de l’app et système. Prend effet aussitôt.',
  crashReportId: 'ID des rapports de plantage',
  crashReportIdDescription:
    'Indiquez cet ID quand vous signalez un problème sur Discord, pour que l’on retrouve vos rapports.',
  copyCrashReportId: 'Copier l’ID',
  crashReportIdCopied: 'ID copié',
};
