/**
 * German texts for reporting a problem, finding the community and choosing what is shared. Three
 * failures are kept apart because the way out differs: sendError invites another try,
 * sendNeedsCrashReports asks the user to switch crash reports on first, and sendImpossible means
 * this build cannot send at all and points to the links below. The crash report ID lets a Discord
 * message be matched to its reports.
 */
export const support = {
  description: 'Melde ein Problem, triff die Community und bestimme, was geteilt wird.',
  reportProblem: 'Problem melden',
  reportDescription:
    'Der Zustand der App und die letzten Aktionen gehen mit, um die Ursache zu finden.',
  messagePlaceholder: 'Was ist passiert?',
  emailLabel: 'E-Mail',
  emailPlaceholder: 'pilot@example.com (für Rückfragen)',
  sendReport: 'Bericht senden',
  sendSuccess: 'Danke! Dein Bericht ist unterwegs.',
  sendError: 'Der Bericht wurde nicht gesendet. Versuch es bitte noch einmal.',
  sendNeedsCrashReports:
    'Problemberichte gehen mit den Absturzberichten: Schalte diese unten ein und sende den Bericht noch einmal.',
  sendImpossible:
    'Diese Version von Corvane kann keine Berichte senden. Hilfe gibt es über die Links unten.',
  community: 'Community',
  discord: 'Discord',
  privacy: 'Datenschutz',
  usageData: 'Anonyme Nutzungsdaten teilen',
  usageDataDescription:
    'Welche Funktionen genutzt werden, App-Version und Betriebssystem. Gilt sofort.',
  crashReportId: 'ID der Absturzberichte',
  crashReportIdDescription:
    'Nenne diese ID, wenn du auf Discord ein Problem meldest; so finden wir deine Absturzberichte.',
  copyCrashReportId: 'ID kopieren',
  crashReportIdCopied: 'ID kopiert',
};
