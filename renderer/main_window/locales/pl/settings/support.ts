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
    'Problem reports go with crash reports: switch those on below, and send it again.',
  sendImpossible: "This version of Corvane can't send reports. The links below lead to help.",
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
