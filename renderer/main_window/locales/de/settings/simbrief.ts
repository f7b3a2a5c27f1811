/**
 * German texts for the SimBrief settings: the pilot's account and the folders that receive
 * exported plans. testSuccessFull builds on a shorter message, so "Flugplan gefunden" with EDDF,
 * KJFK and B738 reads "Flugplan gefunden: EDDF → KJFK (B738)". An export target pairs a SimBrief
 * format with a folder, and both have to suit the aircraft add-on that reads the plan. "Account
 * Settings" stays in English because it quotes the website.
 */
export const simbrief = {
  description: 'Flugpläne aus SimBrief importieren.',
  pilotId: 'Pilot ID oder Benutzername',
  pilotIdHelp: 'Dein SimBrief-Benutzername (Navigraph-Alias) oder die Pilot ID aus Ziffern.',
  pilotIdPlaceholder: 'Benutzername oder 1234567',
  pilotIdNote: 'Deine Pilot ID steht auf simbrief.com unter „Account Settings“.',
  testSuccess: 'Flugplan gefunden',
  testSuccessFull: '{{message}}: {{origin}} → {{destination}} ({{aircraft}})',
  needAccount: 'Noch kein SimBrief-Konto?',
  freeService: 'SimBrief ist ein kostenloser Dienst zur Flugplanung.',
  linkLabel: 'simbrief.com',
  fmsExportTargets: {
    heading: 'FMS-Exportziele',
    description: 'Speichert den SimBrief-Flugplan im Flugplanordner deines Flugzeugs.',
    empty:
      'Noch keine Ziele. Leg eines an, um SimBrief-Pläne direkt in einen Add-on-Ordner zu senden.',
    add: 'Ziel anlegen',
    addTitle: 'Exportziel anlegen',
    editTitle: 'Exportziel bearbeiten',
    dialogDescription:
      'Wähle das SimBrief-Format, das dein Flugzeug-Add-on erwartet, und den Ordner, aus dem es liest.',
    format: 'Format',
    label: 'Bezeichnung',
    folder: 'Zielordner',
    folderPlaceholder: '/X-Plane 12/Output/FMS plans',
    pickFolderTitle: 'Exportordner wählen',
    deleteTitle: 'Dieses Exportziel löschen?',
  },
};
