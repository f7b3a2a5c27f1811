/**
 * Polish texts for importing SimBrief plans and for saving them into an aircraft's plan folder.
 * testSuccessFull wraps another message and adds the route, so with testSuccess as the message it
 * reads "Znaleziono plan lotu: EPWA → EGLL (B738)". That is why testSuccess has no full stop. An
 * export target pairs a SimBrief format with a folder, and the dialog text asks for both because
 * aircraft differ in what they read and where.
 */
export const simbrief = {
  description: 'Importuj plany lotu z SimBrief.',
  pilotId: 'Pilot ID lub nazwa użytkownika',
  pilotIdHelp: 'Twoja nazwa użytkownika SimBrief (alias Navigraph) lub numer Pilot ID.',
  pilotIdPlaceholder: 'nazwa lub 1234567',
  pilotIdNote: 'Pilot ID znajdziesz na simbrief.com w sekcji Account Settings.',
  testSuccess: 'Znaleziono plan lotu',
  testSuccessFull: '{{message}}: {{origin}} → {{destination}} ({{aircraft}})',
  needAccount: 'Nie masz konta SimBrief?',
  freeService: 'SimBrief to bezpłatny serwis do planowania lotów.',
  linkLabel: 'simbrief.com',
  fmsExportTargets: {
    heading: 'Cele eksportu do FMS',
    description: 'Zapisuj plan lotu z SimBrief w folderze planów swojego samolotu.',
    empty:
      'Nie ma jeszcze celów. Dodaj cel, aby wysyłać plany z SimBrief prosto do folderu dodatku.',
    add: 'Dodaj cel',
    addTitle: 'Dodaj cel eksportu',
    editTitle: 'Edytuj cel eksportu',
    dialogDescription:
      'Wybierz format SimBrief, którego oczekuje twój samolot, i folder, z którego czyta plany.',
    format: 'Format',
    label: 'Nazwa',
    folder: 'Folder docelowy',
    folderPlaceholder: '/X-Plane 12/Output/FMS plans',
    pickFolderTitle: 'Wybierz folder eksportu',
    deleteTitle: 'Usunąć ten cel eksportu?',
  },
};
