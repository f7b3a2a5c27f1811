/**
 * Polish texts for problem reports, community links and privacy choices. Two failure texts depend
 * on the layout: sendNeedsCrashReports points to a switch below it and sendImpossible to links
 * below it, so moving those controls makes the wording wrong. Reports travel with crash reports,
 * which is why one can be refused until crash reports are on. The crash report ID lets a user
 * refer to those reports on Discord.
 */
export const support = {
  description: 'Zgłoś problem, dołącz do społeczności i wybierz, co udostępniasz.',
  reportProblem: 'Zgłoś problem',
  reportDescription: 'Dołączamy stan programu i ostatnie działania, aby łatwiej znaleźć przyczynę.',
  messagePlaceholder: 'Co się stało?',
  emailLabel: 'E-mail',
  emailPlaceholder: 'pilot@example.com (do kontaktu)',
  sendReport: 'Wyślij zgłoszenie',
  sendSuccess: 'Dziękujemy! Zgłoszenie zostało wysłane.',
  sendError: 'Nie udało się wysłać zgłoszenia. Spróbuj ponownie.',
  sendNeedsCrashReports:
    'Zgłoszenia problemów są wysyłane razem z raportami o awariach: włącz je poniżej i wyślij ponownie.',
  sendImpossible:
    'Ta wersja Corvane nie może wysyłać zgłoszeń. Pomoc znajdziesz pod poniższymi linkami.',
  community: 'Społeczność',
  discord: 'Discord',
  privacy: 'Prywatność',
  usageData: 'Udostępniaj anonimowe dane o użyciu',
  usageDataDescription: 'Używane funkcje, wersja programu i system. Działa od razu.',
  crashReportId: 'ID raportów o awariach',
  crashReportIdDescription:
    'Podaj ten identyfikator, zgłaszając problem na Discordzie, abyśmy mogli znaleźć twoje raporty o awariach.',
  copyCrashReportId: 'Kopiuj ID',
  crashReportIdCopied: 'Skopiowano ID',
};
