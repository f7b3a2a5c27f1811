/**
 * Italian text for choosing the X-Plane folder at first start or after it has disappeared. missing
 * is the first notice, stillMissing the answer when a new check finds nothing. folderLacksFolder
 * and folderLacksFile name the exact item that a rejected folder lacks.
 */
export const setup = {
  title: 'Corvane',
  subtitle: 'Per iniziare, seleziona la tua installazione di X-Plane',
  onComputer: 'Scegli la cartella di X-Plane in Corvane, sul tuo computer.',
  missing: 'X-Plane non è più dov’era. La sua unità è collegata?',
  stillMissing: 'Non c’è ancora. Collega la sua unità o scegli un’altra cartella.',
  wrongFolder:
    '{{path}} non è una cartella di X-Plane. Scegli quella che contiene il simulatore stesso, spesso chiamata X-Plane 12.',
  selectFolder: 'Seleziona la cartella di X-Plane',
  changeFolder: 'Cambia cartella',
  failedToBrowse: 'Impossibile aprire la scelta della cartella',
  failedToSave: 'Salvataggio non riuscito',
  folderGone: 'La cartella non esiste',
  folderLacksFolder: 'Manca la cartella {{path}}',
  folderLacksFile: 'Manca il file {{path}}',
};
