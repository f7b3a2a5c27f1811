/**
 * Polish texts for choosing the X-Plane folder at first start or after it has disappeared. missing
 * asks about an unplugged drive, and stillMissing follows a repeated check. The folderLacks texts
 * name the exact folder or file that was not found, so the path must be filled in for them to
 * help.
 */
export const setup = {
  title: 'Corvane',
  subtitle: 'Na początek wskaż swoją instalację X-Plane',
  onComputer: 'Wybierz folder X-Plane w programie Corvane na komputerze.',
  missing: 'X-Plane nie ma tam, gdzie był. Czy jego dysk jest podłączony?',
  stillMissing: 'Nadal go tam nie ma. Podłącz dysk albo wybierz inny folder.',
  wrongFolder:
    '{{path}} nie jest folderem X-Plane. Wybierz ten, w którym znajduje się sam symulator, często o nazwie X-Plane 12.',
  selectFolder: 'Wybierz folder X-Plane',
  changeFolder: 'Zmień folder',
  failedToBrowse: 'Nie udało się otworzyć okna wyboru folderu',
  failedToSave: 'Nie udało się zapisać',
  folderGone: 'Folder nie istnieje',
  folderLacksFolder: 'Brak folderu {{path}}',
  folderLacksFile: 'Brak pliku {{path}}',
};
