/**
 * Texts for fetching a SimBrief plan, reading its briefing and exporting it. The `errors` keys are
 * snake_case, unlike the keys around them, so they read as failure codes and must keep their exact
 * spelling wherever they are looked up. They separate what the user can fix (`invalid_user`,
 * `no_plan`) from what calls for waiting (`out_of_service`), and only `refused` carries a
 * `{{reason}}`. `bulkSummary` reports partial success too: ok = 2 and total = 3 give "2 of 3
 * sent". The briefing branch pairs each title with a plain explanation of the aviation term.
 */
export const simbrief = {
  title: 'Import from SimBrief',
  description: 'Fetch yer latest voyage plan from SimBrief',
  notConfigured: 'SimBrief not configured',
  configurePilotId: 'Add yer SimBrief username or Pilot ID in Settings > SimBrief',
  fetching: "Fetchin' the voyage plan...",
  fetchError: "Couldn't fetch the voyage plan",
  ready: 'Ready to fetch',
  clickToFetch: 'Fetch yer latest voyage plan from SimBrief',
  fetchLatest: 'Fetch Latest',
  refetch: 'Refresh',
  openFullBriefing: 'Open the full briefing',
  errors: {
    invalid_user: "That don't look like a SimBrief username or Pilot ID.",
    unknown_user: "SimBrief never heard o' this username or Pilot ID.",
    no_plan: 'No voyage plan found. Generate one on the SimBrief website first.',
    refused: 'SimBrief has no flight plan fer ye: {{reason}}',
    bad_response:
      "SimBrief sent a message in a bottle that the app couldn't read. Try again in a moment.",
    out_of_service: 'SimBrief is out of service. Try again in a few minutes.',
    network: "Couldn't reach the SimBrief website. Check yer connection an' try again.",
  },
  briefing: {
    sigmetsTitle: 'Active SIGMETs ({{count}})',
    sigmetsDesc:
      "Foul weather warnings along yer route: turbulence, icing, thunderstorms, an' the like",
    noSigmets: 'No foul weather warnings along the route',
    firTitle: 'FIR Route',
    firDesc: "The waters o' air traffic control that ye pass through",
    notamsTitle: 'NOTAMs',
    notamsDesc: "Notices to captains: closed ports, runway changes, an' other alerts",
    noNotams: 'No NOTAMs available',
    transAltTitle: 'Transition Altitudes',
    transAltDesc:
      "Altitude where ye switch between local altimeter (QNH) an' standard pressure (STD): set yer altimeter accordingly",
  },
  export: {
    success: 'Stowed {{filename}} in {{label}}',
    failure: "Couldn't export {{label}}: {{reason}}",
    bulkSummary: '{{ok}} of {{total}} sent',
  },
};
