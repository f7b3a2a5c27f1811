/**
 * Italian text for the SimBrief settings: the pilot's account, a test of it, and the folders that
 * plans are exported to. testSuccessFull wraps a message passed in by the caller, so testSuccess
 * carries no closing punctuation: with LIRF, LIMC and A320 it can read "Piano di volo trovato:
 * LIRF → LIMC (A320)". Account Settings stays in English because it names a page on the SimBrief
 * site. The strings under fmsExportTargets serve the list, its add and edit dialogs and the delete
 * question.
 */
export const simbrief = {
  description: 'Importa piani di volo da SimBrief.',
  pilotId: 'Pilot ID o nome utente',
  pilotIdHelp: 'Il tuo nome utente SimBrief (alias Navigraph) o il Pilot ID numerico.',
  pilotIdPlaceholder: 'nome utente o 1234567',
  pilotIdNote: 'Trovi il tuo Pilot ID su simbrief.com, in Account Settings.',
  testSuccess: 'Piano di volo trovato',
  testSuccessFull: '{{message}}: {{origin}} → {{destination}} ({{aircraft}})',
  needAccount: 'Non hai un account SimBrief?',
  freeService: 'SimBrief è un servizio gratuito di pianificazione dei voli.',
  linkLabel: 'simbrief.com',
  fmsExportTargets: {
    heading: 'Destinazioni di esportazione FMS',
    description: 'Salva il piano di volo SimBrief nella cartella dei piani del tuo aereo.',
    empty:
      'Ancora nessuna destinazione. Aggiungine una per inviare i piani SimBrief direttamente alla cartella di un add-on.',
    add: 'Aggiungi destinazione',
    addTitle: 'Aggiungi destinazione di esportazione',
    editTitle: 'Modifica destinazione di esportazione',
    dialogDescription:
      'Scegli il formato SimBrief richiesto dal tuo aereo e la cartella da cui lo legge.',
    format: 'Formato',
    label: 'Etichetta',
    folder: 'Cartella di destinazione',
    folderPlaceholder: '/X-Plane 12/Output/FMS plans',
    pickFolderTitle: 'Scegli la cartella di esportazione',
    deleteTitle: 'Eliminare questa destinazione di esportazione?',
  },
};
