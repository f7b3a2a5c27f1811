/**
 * Russian texts for problem reports, community links and privacy choices. Three texts cover a
 * report that wasn't sent: sendError suggests another try, sendNeedsCrashReports asks for crash
 * reports to be switched on first, and sendImpossible means this build can't send at all. The last
 * two say "ниже", so the crash report switch and the links have to stay below the form.
 */
export const support = {
  description: 'Сообщите о проблеме, вступите в сообщество и выберите, чем делиться.',
  reportProblem: 'Сообщить о проблеме',
  reportDescription:
    'К сообщению прилагаются состояние программы и последние действия: так проще найти причину.',
  messagePlaceholder: 'Что случилось?',
  emailLabel: 'Эл. почта',
  emailPlaceholder: 'pilot@example.com (для ответа)',
  sendReport: 'Отправить',
  sendSuccess: 'Спасибо! Сообщение отправлено.',
  sendError: 'Не удалось отправить сообщение. Попробуйте ещё раз.',
  sendNeedsCrashReports:
    'Сообщения о проблемах отправляются вместе с отчётами о сбоях: включите их ниже и отправьте ещё раз.',
  sendImpossible: 'Эта версия Corvane не может отправлять сообщения. Помощь — по ссылкам ниже.',
  community: 'Сообщество',
  discord: 'Discord',
  privacy: 'Конфиденциальность',
  usageData: 'Делиться анонимными данными об использовании',
  usageDataDescription: 'Какие функции используются, версия программы и система. Действует сразу.',
  crashReportId: 'ID отчётов о сбоях',
  crashReportIdDescription:
    'Укажите этот ID, когда сообщаете о проблеме в Discord, чтобы мы нашли ваши отчёты о сбоях.',
  copyCrashReportId: 'Копировать ID',
  crashReportIdCopied: 'ID скопирован',
};
