/**
 * English text for problem reports, community links and privacy choices. Two messages cover
 * reports that can't go out for different reasons: crash reports are switched off, which the user
 * can change, or this version can't send them at all, where links are offered instead. The
 * description of usage data is a promise to the user, so it must match what is collected.
 */
export const support = {
  description: 'Report a problem, join the community and choose what is shared.',
  reportProblem: 'Report a problem',
  reportDescription: 'App state and recent actions are attached to help find the cause.',
  messagePlaceholder: 'What happened?',
  emailLabel: 'Email',
  emailPlaceholder: 'pilot@example.com (for follow-up)',
  sendReport: 'Send report',
  sendSuccess: 'Thanks! Your report has been sent.',
  sendError: 'Failed to send report. Please try again.',
  sendNeedsCrashReports:
    'Problem reports go with crash reports: switch those on below, and send it again.',
  sendImpossible: "This version of Corvane can't send reports. The links below lead to help.",
  community: 'Community',
  discord: 'Discord',
  privacy: 'Privacy',
  usageData: 'Share anonymous usage data',
  usageDataDescription: 'Which features are used, app version and OS. Takes effect immediately.',
  crashReportId: 'Crash report ID',
  crashReportIdDescription:
    'Quote this ID when you report a problem on Discord so your crash reports can be found.',
  copyCrashReportId: 'Copy ID',
  crashReportIdCopied: 'ID copied',
} as const;
