/**
 * Words problem reports, community links and privacy choices in Japanese. Reports travel with
 * crash reports, so `sendNeedsCrashReports` asks the user to turn those on and send again.
 * `sendImpossible` covers a build that can't send at all, where trying again is no help.
 */
export const support = {
  description: '問題の報告、コミュニティへの参加、共有するデータの選択。',
  reportProblem: '問題を報告',
  reportDescription: '原因を調べるため、アプリの状態と最近の操作が添付されます。',
  messagePlaceholder: '何が起きましたか？',
  emailLabel: 'メールアドレス',
  emailPlaceholder: 'pilot@example.com（返信用）',
  sendReport: '報告を送信',
  sendSuccess: 'ありがとうございます。報告を送信しました。',
  sendError: '報告を送信できませんでした。もう一度お試しください。',
  sendNeedsCrashReports:
    '問題の報告はクラッシュレポートと一緒に送られます。下でオンにして、もう一度送信してください。',
  sendImpossible:
    'このバージョンのCorvaneは報告を送信できません。下のリンクからサポートを利用してください。',
  community: 'コミュニティ',
  discord: 'Discord',
  privacy: 'プライバシー',
  usageData: '匿名の使用状況データを共有',
  usageDataDescription: '使用された機能、アプリのバージョン、OS。すぐに反映されます。',
  crashReportId: 'クラッシュレポートID',
  crashReportIdDescription:
    'Discordで問題を報告するときにこのIDを添えると、該当するクラッシュレポートを見つけられます。',
  copyCrashReportId: 'IDをコピー',
  crashReportIdCopied: 'IDをコピーしました',
};
