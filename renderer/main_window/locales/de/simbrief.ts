/**
 * German texts for fetching the latest SimBrief flight plan, reading its briefing and exporting
 * it. The lower-case keys under errors are codes and stay as they are. They separate input that
 * does not look like a user name or ID (invalid_user) from one SimBrief does not know
 * (unknown_user), and a service that is down from a website that cannot be reached, since the user
 * has to act differently in each case. refused passes on SimBrief's own reason. bulkSummary
 * reports partial success: two of three exports read "2 von 3 gesendet", while failure names the
 * target and the reason.
 */
export const simbrief = {
  title: 'Aus SimBrief importieren',
  description: 'Deinen neuesten Flugplan aus SimBrief holen',
  notConfigured: 'SimBrief ist nicht eingerichtet',
  configurePilotId:
    'Trag deinen SimBrief-Benutzernamen oder die Pilot ID unter Einstellungen > SimBrief ein',
  fetching: 'Flugplan wird geholt …',
  fetchError: 'Der Flugplan konnte nicht geholt werden',
  ready: 'Bereit',
  clickToFetch: 'Deinen neuesten Flugplan aus SimBrief holen',
  fetchLatest: 'Neuesten holen',
  refetch: 'Aktualisieren',
  openFullBriefing: 'Ganzes Briefing öffnen',
  errors: {
    invalid_user: 'Das sieht nicht nach einem SimBrief-Benutzernamen oder einer Pilot ID aus.',
    unknown_user: 'SimBrief kennt diesen Benutzernamen oder diese Pilot ID nicht.',
    no_plan: 'Kein Flugplan gefunden. Erstelle zuerst einen auf der SimBrief-Website.',
    refused: 'SimBrief hat keinen Flugplan für dich: {{reason}}',
    bad_response: 'Die Antwort von SimBrief war nicht lesbar. Versuch es gleich noch einmal.',
    out_of_service:
      'SimBrief ist gerade außer Betrieb. Versuch es in ein paar Minuten noch einmal.',
    network:
      'Die SimBrief-Website ist nicht erreichbar. Prüfe deine Verbindung und versuch es erneut.',
  },
  briefing: {
    sigmetsTitle: 'Aktive SIGMETs ({{count}})',
    sigmetsDesc:
      'Wichtige Wetterwarnungen auf deiner Route: Turbulenz, Vereisung, Gewitter und mehr',
    noSigmets: 'Keine wichtigen Wetterwarnungen auf der Route',
    firTitle: 'FIRs auf der Route',
    firDesc: 'Fluginformationsgebiete, durch die dein Flug führt',
    notamsTitle: 'NOTAMs',
    notamsDesc: 'Betriebliche Hinweise: gesperrte Flughäfen, geänderte Pisten und anderes',
    noNotams: 'Keine NOTAMs verfügbar',
    transAltTitle: 'Übergangshöhen',
    transAltDesc:
      'Hier wechselst du zwischen örtlichem QNH und Standarddruck (STD): Stell den Höhenmesser entsprechend ein',
  },
  export: {
    success: '{{filename}} nach {{label}} geschrieben',
    failure: 'Export nach {{label}} nicht möglich: {{reason}}',
    bulkSummary: '{{ok}} von {{total}} gesendet',
  },
};
