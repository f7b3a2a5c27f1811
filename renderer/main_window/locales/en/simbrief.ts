/**
 * English text for importing a SimBrief flight plan, reading its briefing and exporting it. The
 * error keys separate input that doesn't look like a username or ID (invalid_user) from a
 * plausible one that SimBrief doesn't know (unknown_user), and an account without a plan from a
 * reply that can't be read. An export reports one target by label, while the bulk summary takes
 * the number that succeeded and the total: ok 2 and total 3 give "2 of 3 sent".
 */
export const simbrief = {
  title: 'Import from SimBrief',
  description: 'Fetch your latest flight plan from SimBrief',
  notConfigured: 'SimBrief not configured',
  configurePilotId: 'Add your SimBrief username or Pilot ID in Settings > SimBrief',
  fetching: 'Fetching flight plan...',
  fetchError: 'Failed to fetch flight plan',
  ready: 'Ready to fetch',
  clickToFetch: 'Fetch your latest flight plan from SimBrief',
  fetchLatest: 'Fetch Latest',
  refetch: 'Refresh',
  openFullBriefing: 'Open full briefing',
  errors: {
    invalid_user: "That doesn't look like a SimBrief username or Pilot ID.",
    unknown_user: "SimBrief doesn't know this username or Pilot ID.",
    no_plan: 'No flight plan found. Generate one on the SimBrief website first.',
    bad_response: "SimBrief sent a reply the app couldn't read. Try again in a moment.",
    network: "Couldn't reach the SimBrief website. Check your connection and try again.",
  },
  briefing: {
    sigmetsTitle: 'Active SIGMETs ({{count}})',
    sigmetsDesc:
      'Significant weather warnings along your route: turbulence, icing, thunderstorms, etc.',
    noSigmets: 'No significant weather warnings along the route',
    firTitle: 'FIR Route',
    firDesc: 'Air traffic control regions your flight passes through',
    notamsTitle: 'NOTAMs',
    notamsDesc: 'Operational notices: airport closures, runway changes, and other alerts',
    noNotams: 'No NOTAMs available',
    transAltTitle: 'Transition Altitudes',
    transAltDesc:
      'Altitude where you switch between local altimeter (QNH) and standard pressure (STD): set your altimeter accordingly',
  },
  export: {
    success: 'Wrote {{filename}} to {{label}}',
    failure: "Couldn't export {{label}}: {{reason}}",
    bulkSummary: '{{ok}} of {{total}} sent',
  },
} as const;
