/**
 * Texts for reporting problems, reaching the community and choosing what is shared. `sendError`
 * invites a retry, `sendNeedsCrashReports` asks for a setting to be switched on first, and
 * `sendImpossible` rules sending out for this version. The last two say "below", so they rely on
 * the switch and the links being placed under the report form.
 */
export const support = {
  description: "Report a problem, join the crew an' choose what be shared.",
  reportProblem: 'Report a problem',
  reportDescription: 'App state and recent actions are attached to help find the cause.',
  messagePlaceholder: "What happened, cap'n?",
  emailLabel: 'Email',
  emailPlaceholder: 'captain@example.com (for follow-up)',
  sendReport: 'Send report',
  sendSuccess: 'Thank ye! Yer report has been sent.',
  sendError: "Couldn't send the report. Please try again.",
  sendNeedsCrashReports:
    'Problem reports go with crash reports: switch those on below, and send it again.',
  sendImpossible: "This version of Corvane can't send reports. The links below lead to help.",
  community: 'Crew',
  discord: 'Discord',
  privacy: 'Privacy',
  usageData: 'Share anonymous usage data',
  usageDataDescription: 'Which features are used, app version and OS. Takes effect immediately.',
  crashReportId: 'Crash report ID',
  crashReportIdDescription:
    'Quote this ID when ye report a problem on Discord so yer crash reports can be found.',
  copyCrashReportId: 'Copy ID',
  crashReportIdCopied: 'ID copied',
};
