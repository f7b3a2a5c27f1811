/**
 * German texts for choosing the X-Plane folder on first start or when it has disappeared. missing
 * suggests an unplugged drive, and stillMissing follows when a new check finds nothing either. The
 * folderLacks texts name the exact path that was not found, so the user can tell why a folder was
 * refused.
 */
export const setup = {
  title: 'Corvane',
  subtitle: 'Wähle zuerst deine X-Plane-Installation aus',
  onComputer: 'Wähle den X-Plane-Ordner in Corvane auf deinem Computer aus.',
  missing: 'X-Plane ist nicht mehr am gewohnten Ort. Ist das Laufwerk angeschlossen?',
  stillMissing:
    'Es ist immer noch nicht da. Schließ das Laufwerk an oder wähle einen anderen Ordner.',
  wrongFolder:
    '{{path}} ist kein X-Plane-Ordner. Wähle den Ordner, in dem der Simulator selbst liegt; oft heißt er X-Plane 12.',
  selectFolder: 'X-Plane-Ordner wählen',
  changeFolder: 'Anderen Ordner wählen',
  failedToBrowse: 'Die Ordnerauswahl lässt sich nicht öffnen',
  failedToSave: 'Speichern fehlgeschlagen',
  folderGone: 'Der Ordner existiert nicht',
  folderLacksFolder: 'Ordner fehlt: {{path}}',
  folderLacksFile: 'Datei fehlt: {{path}}',
};
